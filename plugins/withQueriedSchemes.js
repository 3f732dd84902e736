const { withAndroidManifest } = require('expo/config-plugins');

/** Declares the app schemes that the client may ask Android about. */
module.exports = (config, schemes) =>
  withAndroidManifest(config, (native) => {
    const { manifest } = native.modResults;
    const intents = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent: intents }];
    return native;
  });
