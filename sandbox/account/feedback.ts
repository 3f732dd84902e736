/*
 * Stores uploaded pictures in the shared `uploads` map and takes feedback, which may name one of
 * them. A picture is therefore uploaded first, and its returned path sent along with the text.
 */
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { answerFeedback } from '../home/inbox';

/** Pictures that players have sent, by their path on the content server. */
export type Uploads = Map<string, { type: string; data: Buffer }>;

export const feedbackRoutes = (uploads: Uploads): Routes => ({
  'api/General/upload': (call: Call) => {
    signedIn(call);
    // Anything but a JPEG or PNG data address gives no match, and the empty array leaves `type`
    // and `data` undefined.
    const [, type, data] = /^data:(image\/(?:jpeg|png));base64,([\w+/]+=*)$/.exec(String(call.body.file)) ?? [];
    if (!type || !data) throw new Refusal(100601, '仅支持JPG与PNG图片');
    const path = `uploads/${uploads.size + 1}.${type.slice('image/'.length)}`;
    uploads.set(path, { type, data: Buffer.from(data, 'base64') });
    return `/${path}`;
  },
  'api/Feedback/seedFeedback': (call) => {
    const account = signedIn(call);
    const { file, description, type } = call.body;
    const { length } = String(description).trim();
    if (length < 5 || length > 200) throw new Refusal(100602, '反馈内容须为5至200字');
    if (![0, 1, 2].includes(Number(type))) throw new Refusal(100603, '反馈类型有误');
    // The upload's answer starts with a slash that the map's keys lack: "/uploads/1.png" is stored
    // as "uploads/1.png".
    if (file && !uploads.has(String(file).slice(1))) throw new Refusal(100604, '照片不存在');
    answerFeedback(account, String(description), call.now);
    return [];
  },
});
