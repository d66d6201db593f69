#include "engine/web/WebExchange.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <curl/curl.h>
#include <openssl/x509_vfy.h>
#include <stdexcept>

#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/web/TransferFaults.h"
#include "engine/web/WebTransfer.h"

static constexpr curl_off_t mostAnnounced = curl_off_t{16} << 20;   // reserved at most for an announced length
static constexpr std::size_t largestBody = std::size_t{512} << 20;  // for a body held in memory
static ProcessWide<std::filesystem::path> trusted;
static ProcessWide<bool> waitsForAll;
static ProcessWide<double> lastReply;
static ProcessWide<std::vector<const WebExchange*>> started;

// All transfers of the process run side by side on one handle.
static CURLM* Running() {
  static CURLM* const running = [] {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    return curl_multi_init();
  }();
  return running;
}

// Escapes only the bytes that an address may not contain.
static std::string Legal(std::string_view url) {
  std::string legal;
  for (const char c : url) {
    char escaped[4] = {c};
    if (c <= ' ' || c >= 127) std::snprintf(escaped, sizeof escaped, "%%%02X", static_cast<unsigned char>(c));
    legal += escaped;
  }
  return legal;
}

static bool IsOnThisMachine(std::string_view url) {
  const auto start = url.find("://");
  if (start == url.npos) return false;
  const std::string_view rest = url.substr(start + 3);
  const std::string_view host = rest.substr(0, rest.find_first_of(":/?"));
  return host == "127.0.0.1" || host == "localhost";
}

// Switches off the headers that the library would add by itself, unless the caller sets them.
static curl_slist* HeaderLines(const WebHeaders& headers) {
  WebHeaders named{{"ACCEPT", "Accept:"}, {"CONTENT-TYPE", "Content-Type:"}, {"EXPECT", "Expect:"}};
  for (const auto& [name, value] : headers) {
    const bool legal = !name.empty() && name.find_first_of(std::string_view("\r\n\0: ", 5)) == name.npos &&
                       value.find_first_of(std::string_view("\r\n\0", 3)) == value.npos;
    if (!legal) throw std::invalid_argument("a header must have a name and stand on one line");
    named[ToUpper(name)] = value.empty() ? name + ";" : name + ": " + value;
  }
  curl_slist* lines = nullptr;
  for (const auto& [name, line] : named) lines = curl_slist_append(lines, line.c_str());
  return lines;
}

static long BytesSent(void* handle) {
  long bytes = 0;
  curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &bytes);
  return bytes;
}

// When a connection that was used before ends without an answer, the library sends the request again by itself. The
// server may have carried out the first one, so only the caller may repeat what is posted.
static int RefuseSecondSending(void* handle, char*, char*, int, int) {
  return BytesSent(handle) > 0 ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

void WebTransfer::Trust(std::filesystem::path authorityFile) { *trusted = std::move(authorityFile); }

void WebExchange::Abort() {
  if (handle) End("Aborted", true);
}

// Returns true if a fresh copy from the cache makes the request unnecessary.
bool WebExchange::UseCopy(WebHeaders& sent) {
  const auto rule = sent.find("Cache-Control");
  if (rule != sent.end() && rule->second == "no-cache") return false;
  copy = WebCache::Find(url);
  if (!copy) return false;
  if (copy->isFresh && sent.empty()) {
    Take(std::move(*copy));
    return true;
  }
  const auto tag = copy->headers.find("ETAG");
  if (tag != copy->headers.end()) sent["If-None-Match"] = tag->second;
  return false;
}
void WebExchange::Take(WebCache::Copy found) {
  headers = std::move(found.headers);
  body = std::move(found.body);
  received = std::int64_t(body.size());
  progress = 1;
  status = 200;
}

void WebExchange::Start(WebHeaders sent) {
  if (isOfFile && UseCopy(sent)) return;
  lines = HeaderLines(sent);
  handle = curl_easy_init();
  const auto set = [this](CURLoption option, auto value) { curl_easy_setopt(handle, option, value); };
  set(CURLOPT_PRIVATE, this);
  set(CURLOPT_URL, Legal(url).c_str());
  set(CURLOPT_PATH_AS_IS, 1L);
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  // Files share a connection if their server supports that. Other requests never wait for each other.
  const bool sharesConnection = isOfFile && url.starts_with("https:");
  set(CURLOPT_HTTP_VERSION, long(sharesConnection ? CURL_HTTP_VERSION_2TLS : CURL_HTTP_VERSION_1_1));
  set(CURLOPT_PIPEWAIT, long(sharesConnection));
  if (IsOnThisMachine(url)) set(CURLOPT_NOPROXY, "*");
  set(CURLOPT_HTTPHEADER, lines);
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_CONNECTTIMEOUT, fileName.empty() ? 120L : 30L);  // 120: callers that wait for a reply give up sooner
  // Servers close idle connections after 5 seconds. Requests must not run into that; files are just requested again.
  if (!isOfFile) set(CURLOPT_MAXAGE_CONN, 3L);
  set(CURLOPT_LOW_SPEED_LIMIT, 1L);
  set(CURLOPT_LOW_SPEED_TIME, 120L);
  if (!trusted->empty()) {
    set(CURLOPT_CAINFO, trusted->c_str());
    set(CURLOPT_CAPATH, "/etc/ssl/certs");
  }
  if (posted) {
    set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(posted->size()));
    set(CURLOPT_POSTFIELDS, posted->data());
    set(CURLOPT_PREREQFUNCTION, RefuseSecondSending);
    set(CURLOPT_PREREQDATA, handle);
  }
  const auto onHeader = +[](char* data, std::size_t, std::size_t size, void* exchange) {
    static_cast<WebExchange*>(exchange)->OnHeader({data, size});
    return size;
  };
  set(CURLOPT_HEADERFUNCTION, onHeader);
  set(CURLOPT_HEADERDATA, this);
  const auto onBody = +[](char* data, std::size_t, std::size_t size, void* exchange) {
    return static_cast<WebExchange*>(exchange)->OnBody({data, size}) ? size : 0;
  };
  set(CURLOPT_WRITEFUNCTION, onBody);
  set(CURLOPT_WRITEDATA, this);
  if (bufferSize) set(CURLOPT_BUFFERSIZE, bufferSize);
  if (!fileName.empty() && !(file = std::fopen(fileName.c_str(), "wbe"))) {
    End("The file can't be written");
    return;
  }
  curl_multi_add_handle(Running(), handle);
  started->push_back(this);
}

// Whether no connection was found. An invalid address or certificate doesn't count.
static bool IsUnreachable(CURLcode result) {
  switch (result) {
    case CURLE_COULDNT_RESOLVE_PROXY:
    case CURLE_COULDNT_RESOLVE_HOST:
    case CURLE_COULDNT_CONNECT:
    case CURLE_SSL_CONNECT_ERROR:
    case CURLE_OPERATION_TIMEDOUT: return true;
    default: return false;
  }
}

// A certificate that is not valid yet, or not any more: usually the device's clock is wrong.
static bool IsAtWrongDate(void* handle) {
  long fault = X509_V_OK;
  curl_easy_getinfo(handle, CURLINFO_SSL_VERIFYRESULT, &fault);
  return fault == X509_V_ERR_CERT_NOT_YET_VALID || fault == X509_V_ERR_CERT_HAS_EXPIRED;
}
static std::string DescribeFault(void* handle, CURLcode result) {
  if (result == CURLE_PEER_FAILED_VERIFICATION && IsAtWrongDate(handle)) return certificateAtWrongDate;
  return curl_easy_strerror(result == CURLE_ABORTED_BY_CALLBACK ? CURLE_GOT_NOTHING : result);
}

// A reason for servers that send none: the status line always has its three fields.
static std::string_view ReasonOf(int status) {
  if (status == 200) return "OK";
  if (status == 404) return "Not Found";
  return status < 300 ? "Success" : status < 400 ? "Redirection" : status < 500 ? "Client Error" : "Server Error";
}
void WebExchange::OnHeader(std::string_view line) {
  line = Trim(line);
  *lastReply = Clock::RealTime();
  if (line.starts_with("HTTP/")) {  // the headers of an interim reply don't count
    const std::string_view version = line.substr(0, line.find(' '));
    const std::string_view rest = Trim(line.substr(version.size()));
    const std::string_view code = rest.substr(0, rest.find(' '));
    std::string_view reason = Trim(rest.substr(code.size()));
    status = std::atoi(std::string(code).c_str());
    if (reason.empty()) reason = ReasonOf(status);
    headers = {{"STATUS", std::string(version).append(" ").append(code).append(" ").append(reason)}};
    return;
  }
  const auto colon = line.find(':');
  if (colon == line.npos) return;
  const std::string_view value = Trim(line.substr(colon + 1));
  const auto [entry, isNew] = headers.try_emplace(ToUpper(line.substr(0, colon)), value);
  if (!isNew) entry->second.append(",").append(value);
}

bool WebExchange::OnBody(std::string_view bytes) {
  curl_off_t length = 0;
  curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
  if (file) {
    if (std::fwrite(bytes.data(), 1, bytes.size(), file) != bytes.size()) return false;
  } else {
    if (body.size() + bytes.size() > largestBody) return false;
    if (body.empty() && length > 0) body.reserve(std::size_t(std::min(length, mostAnnounced)));
    body += bytes;
  }
  received += std::int64_t(bytes.size());
  const double total = length > 0 ? double(length) : double(received) + 65536;
  progress = std::min(1.0f, std::max(float(double(received) / total), std::nextafter(progress, 1.0f)));
  return true;
}
float WebExchange::UploadProgress() const {
  if (!handle) return 1;
  curl_off_t sent = 0;
  curl_easy_getinfo(handle, CURLINFO_SIZE_UPLOAD_T, &sent);
  return posted && !posted->empty() ? float(double(sent) / double(posted->size())) : 0;
}

void WebExchange::End(std::string why, bool isUnreachable) {
  error = std::move(why);
  foundNoConnection = isUnreachable && BytesSent(handle) == 0;
  curl_multi_remove_handle(Running(), handle);
  std::erase(*started, this);
  curl_easy_cleanup(std::exchange(handle, nullptr));
  curl_slist_free_all(std::exchange(lines, nullptr));
  if (file) {
    if (std::fclose(std::exchange(file, nullptr)) != 0 && error.empty()) error = "The file can't be written";
    if (!error.empty() || status != 200) std::remove(fileName.c_str());
  }
}

bool WebExchange::HasLeft() const { return !handle || BytesSent(handle) > 0; }

// Called when the whole reply has arrived.
void WebExchange::OnReply() {
  if (isOfFile && status == 304 && copy) {
    if (const auto rule = headers.find("CACHE-CONTROL"); rule != headers.end()) {
      copy->headers["CACHE-CONTROL"] = rule->second;
    }
    Take(std::move(*copy));
  }
  if (isOfFile && status == 200) WebCache::Keep(url, headers, body);
  if (status < 400) return End({});
  const std::string& line = headers["STATUS"];
  End(line.substr(line.find(' ') + 1));
}

int WebExchange::Work(double seconds) {
  CURLM* const running = Running();
  int unfinished = 0, count = 0;
  do {
    if (seconds > 0) curl_multi_poll(running, nullptr, 0, int(std::ceil(seconds * 1000)), nullptr);
    curl_multi_perform(running, &unfinished);
    while (const CURLMsg* message = curl_multi_info_read(running, &count)) {
      if (message->msg != CURLMSG_DONE) continue;
      void* found = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &found);
      auto* const exchange = static_cast<WebExchange*>(found);
      const CURLcode result = message->data.result;
      exchange->progress = 1;
      if (result == CURLE_OK) {
        exchange->OnReply();
      } else {
        exchange->End(DescribeFault(exchange->handle, result), IsUnreachable(result));
      }
    }
  } while (*waitsForAll && seconds > 0 && unfinished > 0);
  return unfinished;
}
std::vector<std::string> WebExchange::UnderWay() {
  std::vector<std::string> addresses;
  for (const WebExchange* exchange : *started) addresses.push_back(exchange->url.substr(0, exchange->url.find('?')));
  return addresses;
}
double WebTransfer::LastReply() { return *lastReply; }
void WebTransfer::WaitForAll(bool on) { *waitsForAll = on; }
