module.exports = (api) => {
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs CommonJS and cannot execute dynamic imports.
    plugins: testing ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
