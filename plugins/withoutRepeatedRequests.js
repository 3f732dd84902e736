const { withMainApplication } = require('expo/config-plugins');

const START = 'super.onCreate()';
const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';
const FACTORY = `
    ${PROVIDER}.setOkHttpClientFactory {
      ${PROVIDER}.createClientBuilder(this).retryOnConnectionFailure(false).build()
    }`;

/**
 * After a cut connection Android's HTTP stack sends a request again by itself, a bet too. `fetch` takes its client from
 * this factory; the client itself repeats what only reads (`httpClient.ts`).
 */
module.exports = (config) =>
  withMainApplication(config, (native) => {
    const { contents } = native.modResults;
    if (!contents.includes(START)) throw new Error(`MainApplication has no ${START}: requests would be repeated`);
    if (!contents.includes(FACTORY)) native.modResults.contents = contents.replace(START, START + FACTORY);
    return native;
  });
