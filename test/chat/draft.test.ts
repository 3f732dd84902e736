import { DELETE_KEY, piecesOf, withCodes } from '@/chat/emoji/emojiCodes';
import { EMOTIONS_ZHCN } from '@/chat/emoji/emojiLabels';
import { EMOTIONS_DATA } from '@/chat/emoji/emojiPictures';
import { Draft } from '@/chat/input/draft';

// "|" is the cursor.
test.each([
  ['ab|cd', '/{weixiao}', 'ab[微笑]|cd'],
  ['hi[微笑]|', DELETE_KEY, 'hi|'],
  ['a[微笑]|b', DELETE_KEY, 'a|b'],
  ['x]|y[微笑]', DELETE_KEY, 'x|y[微笑]'],
  ['[微笑]x]|', DELETE_KEY, '[微笑]x|'],
  ['好😀|', DELETE_KEY, '好|'],
  ['|', DELETE_KEY, '|'],
])('%s and the key %s give %s', (before, key, after) => {
  const draft = new Draft();
  draft.setText(before.replace('|', ''));
  draft.setCursor(before.indexOf('|'));
  draft.press(key);
  expect(`${draft.text.slice(0, draft.cursor)}|${draft.text.slice(draft.cursor)}`).toBe(after);
});

test('somebody is mentioned once, and no more when the input has been emptied', () => {
  const draft = new Draft();
  for (const _tap of [1, 2]) draft.mention({ name: 't***1', realName: 'talvix01' });
  expect(draft).toMatchObject({ text: ' @t***1 ', mentioned: ['talvix01'] });
  draft.setText('');
  expect(draft.mentioned).toEqual([]);
});

test('labels travel as codes, and codes that are known show as pictures', () => {
  expect(withCodes('[微笑]你好[OK][加油 ][加油][abc]')).toBe('/{weixiao}你好/{ok}/{jiayou}[加油][abc]');
  expect(piecesOf('a/{nosuchface}b/{se}/{se}/{del /{a-b}')).toEqual([
    { text: 'a' },
    { text: 'b' },
    { code: '/{se}' },
    { code: '/{se}' },
    { text: '/{del /{a-b}' },
  ]);
  expect(Object.keys(EMOTIONS_DATA)).toEqual(Object.keys(EMOTIONS_ZHCN));
});
