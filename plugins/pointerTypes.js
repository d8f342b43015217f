const { CodeGenerator, withPodfile } = require('expo/config-plugins');

const FLAG = '-Wno-error=incompatible-pointer-types';

/**
 * Newer Xcodes reject Objective-C that passes a pointer of the wrong type, as react-native-udp,
 * react-native-blob-util and react-native-maps do. This turns the error back into a warning.
 */
module.exports = (config) =>
  withPodfile(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: `    ReactNativePodsUtils.add_compiler_flag_to_project(installer, '${FLAG}')`,
      tag: 'pointer-types',
      anchor: /post_install do \|installer\|/,
      offset: 1,
      comment: '#',
    }).contents;
    return mod;
  });
