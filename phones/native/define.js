const { NativeModules } = require('react-native');

/** Registers one of React Native's native modules. */
exports.define = (name, module) => Object.defineProperty(NativeModules, name, { value: module, configurable: true });

exports.emitter = { addListener() {}, removeListeners() {} };
