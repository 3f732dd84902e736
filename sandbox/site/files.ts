import type { Uploads } from '../account/feedback';
import type { Files } from '../handler';
import { type Answer, json } from '../server';
import { picture } from './pictures';

/** What a client with a production address learns about other addresses: here they all lead back to this server. */
function configuration(path: string, host: string, pages: string): unknown {
  switch (path) {
    case 'info.php':
      return 200;
    case 'public/D_Rh': {
      // A client puts its own first label before these, so "http://127" meets "0.0.1:4100".
      const value = host.slice(host.indexOf('.') + 1);
      return {
        data: {
          names: [{ name: 'API', type: 1, data: [{ extra: '', value }] }],
          repositories: [],
          updateTime: 1_700_000_000_000,
          version: '2.0.2',
        },
      };
    }
    case 'dynamic-uri-config.json':
      return {
        baseURL: { common: { protocal: 'http://', domain: pages.slice('http://'.length) } },
        filePath: { streamPlayer: { path: '/stream-player' }, vorselBgVideo: { path: '/VorselVideoBackground.html' } },
      };
    case 'version-check-notice-config.json': {
      const [domain, port] = host.split(':');
      const version = { path: '/index/getBasicsinfo?uniqueId=talvix&buildVersionCode=1.0.0&platform=1', uri: '' };
      return {
        baseURL: { local: { protocal: 'http://', domain, port: Number(port) } },
        filePath: { versionRed: version, versionOrange: version },
      };
    }
    case 'index/getBasicsinfo':
      return { data: { jUrl: 'https://download.example/Image-v1.0.0' } };
    default:
      return undefined;
  }
}

interface Shelf {
  host: string;
  pages: string;
  now: number;
  uploads: Uploads;
  files: Files;
}

/** Everything that is fetched with GET: configuration, pictures and the features' files. */
export function file(path: string, { host, pages, now, uploads, files }: Shelf): Answer {
  const settings = configuration(path.replace(/^config-\d\//, ''), host, pages);
  if (settings !== undefined) return json(settings);
  if (!path.startsWith('files/')) return json(null, 404);

  const below = path.slice('files/'.length).replace(/^draws\//, '');
  const upload = uploads.get(below);
  if (upload) return { type: upload.type, text: upload.data };
  const drawn = picture(below);
  if (drawn) return { type: 'image/svg+xml', text: drawn, headers: { 'Cache-Control': 'max-age=3600' } };
  const data = files(below, now);
  return data === undefined ? json(null, 404) : json(data);
}
