const { resolve } = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

// Where it sees a host's native project, it tells people to have that made anew, which would delete it: it gets to see none.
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

// What the navigator asks of it before a page moves is empty in a browser, but would evaluate all of React Native there.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === '../InteractionManager') return { type: 'empty' };
  if (process.env.STACKS && name === './stacks') return { type: 'sourceFile', filePath: resolve(process.env.STACKS) };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
