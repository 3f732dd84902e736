const { getDefaultConfig } = require('expo/metro-config');
const { cutWebBundle } = require('./metro/cutWebBundle');
const { withSettings } = require('./metro/withSettings');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when it is imported.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.transformer.asyncRequireModulePath = './metro/importWithFiles.js';
config.serializer.customSerializer = cutWebBundle(config.serializer.customSerializer);

// The browser's Animated would bring FlatList and SectionList into every start (16 kB), for two members that nobody uses.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && /^\.\/components\/Animated(Flat|Section)List$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = withSettings(config, process.env);
