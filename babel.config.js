module.exports = (api) => {
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs scripts, not modules, and cannot load a part of the app on demand.
    plugins: testing ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
