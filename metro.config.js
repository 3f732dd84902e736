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

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  // The browser's Animated would bring FlatList and SectionList into every start (16 kB), for two members that nobody uses.
  if (/^\.\/components\/Animated(Flat|Section)List$/.test(name)) return { type: 'empty' };
  if (name.endsWith('/utils/measureLayout') && context.originModulePath.includes('flash-list')) {
    return { type: 'sourceFile', filePath: require.resolve('./metro/listMeasures.js') };
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = withSettings(config, process.env);
