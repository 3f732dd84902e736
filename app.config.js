// A build gets updates only together with the certificate that they are checked against.
const { TALVIX_UPDATE_URL: url, TALVIX_UPDATE_CERTIFICATE: codeSigningCertificate } = process.env;
const paymentSchemes = ['alipay', 'alipays', 'weixin', 'mqq', 'chsp', 'baiduwallet', 'sinaweibo', 'ombrixombrix'];

module.exports = {
  name: 'Talvix',
  slug: 'talvix',
  scheme: 'talvix',
  version: '1.0.0',
  orientation: 'default',
  platforms: ['ios', 'android', 'web'],
  icon: './src/assets/icon.png',
  runtimeVersion: { policy: 'appVersion' },
  updates:
    url && codeSigningCertificate
      ? {
          url,
          codeSigningCertificate,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
          // The splash looks for updates and installs them.
          checkAutomatically: 'ON_ERROR_RECOVERY',
        }
      : { enabled: false },
  ios: {
    bundleIdentifier: 'com.talvix.client',
    infoPlist: {
      // The language of the system's own words, such as "Paste".
      CFBundleDevelopmentRegion: 'zh-Hans',
      // Phones say "can't open" of every scheme that isn't declared.
      LSApplicationQueriesSchemes: paymentSchemes,
    },
  },
  android: {
    package: 'com.talvix.client',
    // The chat hall vibrates.
    permissions: ['android.permission.VIBRATE'],
    // The template of the native project and the photo library's package ask for them.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/icon.png', lang: 'zh-CN' },
  plugins: [
    ['./plugins/withQueriedSchemes', paymentSchemes],
    './plugins/withoutRepeatedRequests',
    './plugins/withoutCameraForPages',
    ['expo-splash-screen', { image: './src/assets/icon.png', imageWidth: 190, backgroundColor: '#cc0000' }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-image-picker',
      {
        cameraPermission: '拍摄要随反馈或在聊天室发送的照片',
        photosPermission: '选择要随反馈或在聊天室发送的照片',
        microphonePermission: false,
      },
    ],
    // Pictures are only added, never read.
    ['expo-media-library', { savePhotosPermission: '把二维码保存到相册', granularPermissions: [] }],
  ],
};
