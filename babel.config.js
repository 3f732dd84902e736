module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Jest runs CommonJS and can't run import(); Metro must keep it, for it cuts the web bundle there.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
