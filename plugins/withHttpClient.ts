import { CodeGenerator, type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const { mergeContents } = CodeGenerator;

const METHODS = `  private fun adaptHttpClient() {
    val seconds = java.util.concurrent.TimeUnit.SECONDS
    // Pictures and documents have clients of their own without a limit, and would wait a quarter of an hour for a connection
    // that died during a pause (expo-image 58.0.19, react-native-blob-util 0.25.1).
    val readLimit = okhttp3.Interceptor { chain -> chain.withReadTimeout(30, seconds).proceed(chain.request()) }
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder().addInterceptor(readLimit).build()
    }
    // As React Native's own client has it without a factory.
    val cache = okhttp3.Cache(java.io.File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { client ->
      client.cache(cache)
      // The app limits its requests itself, and a server can need minutes to store an upload.
      client.interceptors().remove(readLimit)
      // After a pause a connection can be dead without a sign, and each request on it would time out. OkHttp drops one that
      // doesn't answer these pings, which only HTTP/2 has (react-native 0.88.2, #19709).
      client.pingInterval(25, seconds)
      // OkHttp sends a request again if the answer gets lost, and a post would be there twice (okhttp 4.9.2). It doesn't
      // after a protocol error. The app marks the requests that change something.
      client.addNetworkInterceptor { chain ->
        // A ping waits behind what Android has queued of an upload, by default megabytes, and OkHttp would drop a weak line.
        // This much leaves in time at 0.2 Mbit/s, and keeps a line of 30 Mbit/s busy.
        runCatching { chain.connection()!!.socket().sendBufferSize = 256 * 1024 }
        val request = chain.request()
        if (request.header("Sent-Once") == null || isClosed(chain.connection()!!)) chain.proceed(request)
        else
          try {
            chain.proceed(request)
          } catch (e: java.io.IOException) {
            throw if (isRefused(e)) e else java.net.ProtocolException(e.message).apply { initCause(e) }
          }
      }
    }
  }

  // An HTTP/2 server says which requests it hasn't taken before it closes a connection.
  private fun isRefused(e: java.io.IOException) =
    e is okhttp3.internal.http2.ConnectionShutdownException ||
      (e as? okhttp3.internal.http2.StreamResetException)?.errorCode == okhttp3.internal.http2.ErrorCode.REFUSED_STREAM

  // Servers close idle connections. What is sent on one doesn't arrive, so OkHttp may send it again on another.
  private fun isClosed(connection: okhttp3.Connection): Boolean {
    // OkHttp notices it by itself here.
    if (connection.protocol() == okhttp3.Protocol.HTTP_2) return false
    val socket = connection.socket()
    return try {
      val limit = socket.soTimeout
      socket.soTimeout = 1
      try {
        socket.getInputStream().read()
        socket.close()
        true
      } finally {
        socket.soTimeout = limit
      }
    } catch (e: java.net.SocketTimeoutException) {
      false
    } catch (e: java.io.IOException) {
      true
    }
  }
`;

/** Keeps Android from sending a change twice, and from using a dead connection. */
const withHttpClient: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const merge = (src: string, tag: string, newSrc: string, anchor: RegExp) =>
      mergeContents({ src, tag, newSrc, anchor, offset: 1, comment: '//' }).contents;
    const withMethods = merge(android.modResults.contents, 'http-client', METHODS, /^class MainApplication /m);
    android.modResults.contents = merge(withMethods, 'http-client-start', '    adaptHttpClient()', /super\.onCreate\(/);
    return android;
  });

export default withHttpClient;
