import { feedback } from '@/account/feedback/feedbackStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const photo = 'data:image/png;base64,iVBORw0KGgo=';
const upload = 'api/General/upload';
const words = { description: '页面打开很慢', type: 0, contact: '' };

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  await signIn(sandbox);
});
afterAll(() => sandbox.close());

const sentPhotos = () => sandbox.control.requests({ path: 'api/Feedback/seedFeedback' }).map(({ body }) => body.file);

test('a feedback goes without a photo that failed, and waits for one that is on its way', async () => {
  feedback.uploadImage(photo);
  await feedback.seedFeedback(words);
  sandbox.control.fault({ path: upload, errorcode: 100601, message: '失败' });
  feedback.uploadImage(photo);
  await feedback.seedFeedback(words);
  expect(feedback.uploadStatus).toBe('failed');

  sandbox.control.fault({ path: upload, delay: 100 });
  feedback.uploadImage(photo);
  const sending = feedback.seedFeedback(words);
  // The screen has been left.
  feedback.clearUrl();
  await sending;
  expect(sentPhotos()).toEqual(['/uploads/1.png', '', '/uploads/2.png']);
});
