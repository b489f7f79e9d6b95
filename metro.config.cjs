const { resolve } = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

// Workaround: if Sentry finds a host's native project in the root, it advises people to run a command that deletes and
// regenerates the project. So it gets `src` as the root. Remove it when Sentry's Metro plugin has no `sentryExpoNativeCheck` any
// more.
const config = getSentryExpoConfig(resolve(__dirname, 'src'), {
  getDefaultConfig: (_, options) => getDefaultConfig(__dirname, options),
  includeWebReplay: false,
  includeWebFeedback: false,
});

// A module is evaluated when it is first used, so that opening one screen costs that screen only.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = (await getTransformOptions?.(...args)) ?? {};
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  // Workaround: in a browser, the stack navigator evaluates all of React Native to get an `InteractionManager`, which it can do
  // without. Remove it when @react-navigation/stack has no file `InteractionManager` any more.
  if (platform === 'web' && name === '../InteractionManager') return { type: 'empty' };
  // For `npm run bench`: another table of stacks.
  if (process.env.STACKS && name === './stacks') return { type: 'sourceFile', filePath: resolve(process.env.STACKS) };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
