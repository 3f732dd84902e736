const { withMainApplication } = require('expo/config-plugins');

const START = 'super.onCreate()';
const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';
const FACTORY = `
    ${PROVIDER}.setOkHttpClientFactory {
      ${PROVIDER}.createClientBuilder(this).addInterceptor { chain ->
        val asked = chain.request()
        val body = asked.body ?: return@addInterceptor chain.proceed(asked)
        chain.proceed(asked.newBuilder().method(asked.method, object : okhttp3.RequestBody() {
          override fun contentType() = body.contentType()
          override fun contentLength() = body.contentLength()
          override fun isOneShot() = true
          override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
        }).build())
      }.build()
    }`;

/**
 * Android's HTTP stack sends a request again by itself after a cut connection or a "try again", a bet too. A body that
 * can be read only once keeps it from that, and leaves it free to take another address or a fresh connection for what
 * hasn't been sent. `fetch` takes its client from this factory; the client itself repeats what only reads
 * (`httpClient.ts`).
 */
module.exports = (config) =>
  withMainApplication(config, (native) => {
    const { contents } = native.modResults;
    if (contents.includes(FACTORY)) return native;
    if (!contents.includes(START)) throw new Error(`MainApplication has no ${START}: requests would be repeated`);
    if (contents.includes('setOkHttpClientFactory'))
      throw new Error('MainApplication has a client factory of another version: run `expo prebuild --clean`');
    native.modResults.contents = contents.replace(START, START + FACTORY);
    return native;
  });
