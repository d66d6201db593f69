#include "engine/web/WebTransfer.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <curl/curl.h>
#include <stdexcept>

#include "engine/data/Text.h"
#include "engine/object/ProcessWide.h"

static constexpr std::size_t largestBody = std::size_t{512} << 20;  // of what is held in memory
static ProcessWide<std::filesystem::path> trusted;
static ProcessWide<bool> waitsForAll;

// All transfers of the process run side by side on one handle.
static CURLM* Running() {
  static CURLM* const running = [] {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    return curl_multi_init();
  }();
  return running;
}

// What the caller wrote stays; only bytes that no address may hold are escaped.
static std::string Legal(std::string_view url) {
  std::string legal;
  for (const char c : url) {
    char escaped[4] = {c};
    if (c <= ' ' || c == 127) std::snprintf(escaped, sizeof escaped, "%%%02X", static_cast<unsigned char>(c));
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

// What the library would add by itself is switched off, unless the caller gives it.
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

// When a connection that was used before ends without an answer, the library sends the request again by itself. The
// server may have carried out the first one, so only the caller may repeat what is posted.
static int RefuseSecondSending(void* handle, char*, char*, int, int) {
  long bytesSent = 0;
  curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &bytesSent);
  return bytesSent > 0 ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

Ref<WebTransfer> WebTransfer::Get(std::string url, const WebHeaders& headers) {
  Ref<WebTransfer> transfer(new WebTransfer(std::move(url)));
  transfer->Start(headers);
  return transfer;
}
Ref<WebTransfer> WebTransfer::Post(std::string url, std::string body, const WebHeaders& headers) {
  Ref<WebTransfer> transfer(new WebTransfer(std::move(url)));
  transfer->posted = std::move(body);
  transfer->Start(headers);
  return transfer;
}
Ref<WebTransfer> WebTransfer::Download(std::string url, std::filesystem::path file, long bufferSize) {
  Ref<WebTransfer> transfer(new WebTransfer(std::move(url)));
  transfer->fileName = std::move(file);
  transfer->bufferSize = bufferSize;
  transfer->Start({});
  return transfer;
}
WebTransfer::~WebTransfer() { Dispose(); }
void WebTransfer::Dispose() {
  if (handle) End("Aborted");
}
void WebTransfer::Trust(std::filesystem::path authorityFile) { *trusted = std::move(authorityFile); }

void WebTransfer::Start(const WebHeaders& sent) {
  lines = HeaderLines(sent);
  handle = curl_easy_init();
  const auto set = [this](CURLoption option, auto value) { curl_easy_setopt(handle, option, value); };
  set(CURLOPT_PRIVATE, this);
  set(CURLOPT_URL, Legal(url).c_str());
  set(CURLOPT_PATH_AS_IS, 1L);
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  set(CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_1));  // its connections never make a transfer wait in a queue
  if (IsOnThisMachine(url)) set(CURLOPT_NOPROXY, "*");
  set(CURLOPT_HTTPHEADER, lines);
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_CONNECTTIMEOUT, fileName.empty() ? 120L : 30L);  // whoever waits for an answer gives up sooner
  set(CURLOPT_MAXAGE_CONN, 3L);  // servers close an idle one after 5 seconds, which a request must not run into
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
  const auto onHeader = +[](char* data, std::size_t, std::size_t size, void* transfer) {
    static_cast<WebTransfer*>(transfer)->OnHeader({data, size});
    return size;
  };
  set(CURLOPT_HEADERFUNCTION, onHeader);
  set(CURLOPT_HEADERDATA, this);
  const auto onBody = +[](char* data, std::size_t, std::size_t size, void* transfer) {
    return static_cast<WebTransfer*>(transfer)->OnBody({data, size}) ? size : 0;
  };
  set(CURLOPT_WRITEFUNCTION, onBody);
  set(CURLOPT_WRITEDATA, this);
  if (bufferSize) set(CURLOPT_BUFFERSIZE, bufferSize);
  if (!fileName.empty() && !(file = std::fopen(fileName.c_str(), "wbe"))) {
    End("The file can't be written");
    return;
  }
  curl_multi_add_handle(Running(), handle);
}

// A reason for servers that send none: the status line always has its three fields.
static std::string_view ReasonOf(int status) {
  if (status == 200) return "OK";
  if (status == 404) return "Not Found";
  return status < 300 ? "Success" : status < 400 ? "Redirection" : status < 500 ? "Client Error" : "Server Error";
}
void WebTransfer::OnHeader(std::string_view line) {
  line = Trim(line);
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

bool WebTransfer::OnBody(std::string_view bytes) {
  if (file) {
    if (std::fwrite(bytes.data(), 1, bytes.size(), file) != bytes.size()) return false;
  } else {
    if (body.size() + bytes.size() > largestBody) return false;
    body += bytes;
  }
  received += std::int64_t(bytes.size());
  curl_off_t length = 0;
  curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
  const double total = length > 0 ? double(length) : double(received) + 65536;
  progress = std::min(1.0f, std::max(float(double(received) / total), std::nextafter(progress, 1.0f)));
  return true;
}
float WebTransfer::UploadProgress() const {
  if (!handle) return 1;
  curl_off_t sent = 0;
  curl_easy_getinfo(handle, CURLINFO_SIZE_UPLOAD_T, &sent);
  return posted && !posted->empty() ? float(double(sent) / double(posted->size())) : 0;
}

void WebTransfer::End(std::string why) {
  error = std::move(why);
  curl_multi_remove_handle(Running(), handle);
  curl_easy_cleanup(std::exchange(handle, nullptr));
  curl_slist_free_all(std::exchange(lines, nullptr));
  if (file) {
    if (std::fclose(std::exchange(file, nullptr)) != 0 && error.empty()) error = "The file can't be written";
    if (!error.empty() || status != 200) std::remove(fileName.c_str());
  }
}

int WebTransfer::Work(double seconds) {
  CURLM* const running = Running();
  int unfinished = 0, count = 0;
  do {
    if (seconds > 0) curl_multi_poll(running, nullptr, 0, int(std::ceil(seconds * 1000)), nullptr);
    curl_multi_perform(running, &unfinished);
    while (const CURLMsg* message = curl_multi_info_read(running, &count)) {
      if (message->msg != CURLMSG_DONE) continue;
      void* found = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &found);
      auto* const transfer = static_cast<WebTransfer*>(found);
      const CURLcode result = message->data.result;
      transfer->progress = 1;
      if (result != CURLE_OK) {
        transfer->End(curl_easy_strerror(result == CURLE_ABORTED_BY_CALLBACK ? CURLE_GOT_NOTHING : result));
      } else if (transfer->status >= 400) {
        const std::string& line = transfer->headers["STATUS"];
        transfer->End(line.substr(line.find(' ') + 1));
      } else {
        transfer->End({});
      }
    }
  } while (*waitsForAll && seconds > 0 && unfinished > 0);
  return unfinished;
}
void WebTransfer::WaitForAll(bool on) { *waitsForAll = on; }
