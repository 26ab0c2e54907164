import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const IMPORTS = `import android.os.SystemClock
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import java.util.concurrent.atomic.AtomicLong
import okhttp3.ConnectionPool
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.Response
import okio.BufferedSink
`;

const SET_CLIENT = `    OkHttpClientProvider.setOkHttpClientFactory {
      val isForFetch = Throwable().stackTrace.any { it.className.startsWith("expo.modules.fetch.") }
      OkHttpClientProvider.createClientBuilder(this)
        .connectionPool(if (isForFetch) fetchConnections else connections)
        .pingInterval(if (isForFetch) 10 else 0, TimeUnit.SECONDS)
        .dispatcher(Dispatcher().apply { maxRequestsPerHost = maxRequests })
        .addInterceptor(::send)
        .build()
    }
`;

const SEND = `
private val connections = ConnectionPool()
private val fetchConnections = ConnectionPool()
private val lastRequest = AtomicLong()

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}

private fun send(chain: Interceptor.Chain): Response {
  val now = SystemClock.elapsedRealtime()
  if (now - lastRequest.getAndSet(now) > 60_000) {
    connections.evictAll()
    fetchConnections.evictAll()
  }

  val request = chain.request()
  if (request.method == "GET" || request.method == "HEAD") return chain.proceed(request)
  val body = OneShotBody(request.body ?: ByteArray(0).toRequestBody())
  return chain.proceed(request.newBuilder().method(request.method, body).build())
}
`;

/**
 * Changes four defaults of OkHttp, which sends the app's requests on Android:
 * - If the connection breaks before the response, OkHttp sends a request again, even a purchase that the service has
 *   already processed. Now it repeats only GET and HEAD.
 * - OkHttp reuses idle connections. One that has died while the phone slept would let all requests hang, so after a
 *   minute without requests, use new ones.
 * - Over HTTP/2, all API requests share one connection. If it died, they would all hang, so OkHttp now pings the
 *   service, and closes a connection that doesn't respond. With a shorter interval, it would also cut off slow uploads.
 *   Images and sockets use other connections, because the response to a ping may take longer while many images load.
 *   OkHttp's clients are created without saying what for, so look for Expo's `fetch` in the stack trace.
 * - OkHttp sends only five requests at a time to one server. If five hung, all others would wait for them.
 */
const withHttpClient: ConfigPlugin = (config) =>
  withMainApplication(config, (edited) => {
    const { contents } = edited.modResults;
    // If the project already exists, these edits have been made before.
    if (contents.includes('setOkHttpClientFactory')) return edited;
    edited.modResults.contents =
      contents
        .replace(/^import com\.facebook/m, `${IMPORTS}$&`)
        .replace(/^ *super\.onCreate\(\)\n/m, `$&${SET_CLIENT}`) + SEND;
    return edited;
  });

export default withHttpClient;
