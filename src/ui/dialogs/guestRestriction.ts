import { showPictureQuestion } from './pictureQuestion';

/** Tells a trial account that a feature needs a real one; true for "立即登录/注册". */
export const CanNotWithDraw = (featureName = ''): Promise<boolean> =>
  showPictureQuestion({
    picture: 'guest',
    text: `您使用的是试玩账号，无法进入${featureName}请立即注册/登录`,
    text4ok: '立即登录/注册',
  });
