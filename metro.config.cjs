const { resolve } = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

// Sentry gets `src` as the root, so that it doesn't find a host's native project: it would advise people to run a command that
// deletes and regenerates the project.
const config = getSentryExpoConfig(resolve(__dirname, 'src'), {
  getDefaultConfig: (_, options) => getDefaultConfig(__dirname, options),
  includeWebReplay: false,
  includeWebFeedback: false,
});

// A module is evaluated when it is first used, so that opening one screen costs that screen only.
const given = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (...args) => {
  const options = (await given?.(...args)) ?? {};
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// The navigator imports `InteractionManager`. In a browser it does nothing, but would evaluate all of React Native.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === '../InteractionManager') return { type: 'empty' };
  if (process.env.STACKS && name === './stacks') return { type: 'sourceFile', filePath: resolve(process.env.STACKS) };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
