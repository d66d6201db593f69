#pragma once
#include <cstdint>
#include <cstdio>
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "engine/object/Object.h"

struct curl_slist;
using WebHeaders = std::map<std::string, std::string>;

// One transfer: running once created, aborted when disposed or let go. Any number run at once. Redirects are not
// followed, nothing is sent but the caller's headers, and certificates are always checked.
//
//     const auto transfer = WebTransfer::Get(url);
//     co_await transfer;
//     if (transfer->Error().empty()) Use(transfer->Text());
class WebTransfer final : public Object {
 public:
  // A header that holds a line break is refused with std::invalid_argument.
  static Ref<WebTransfer> Get(std::string url, const WebHeaders& headers = {});
  static Ref<WebTransfer> Post(std::string url, std::string body, const WebHeaders& headers = {});
  // Streams the body to a file through a buffer of the size given. Only a reply with status 200 leaves a file.
  static Ref<WebTransfer> Download(std::string url, std::filesystem::path file, long bufferSize = 65536);
  ~WebTransfer() override;

  const std::string& Url() const { return url; }
  bool IsDone() const { return !handle; }
  bool KeepWaiting() const { return !IsDone(); }
  float Progress() const { return progress; }  // 0 to 1; grows whenever bytes arrive, also without a length
  float UploadProgress() const;
  std::int64_t BytesReceived() const { return received; }

  // Empty when all went well. A status from 400 is an error too: its headers and body stay readable.
  const std::string& Error() const { return error; }
  int Status() const { return status; }  // 0 without a reply
  // Names in upper case, repeated ones joined with ",". "STATUS" is the status line in three fields.
  const WebHeaders& Headers() const { return headers; }
  const std::string& Text() const { return body; }  // as received, a byte-order mark included
  const std::string& Bytes() const { return body; }

  void Dispose();  // aborts what still runs

  // Moves all transfers on; with nothing to do, waits up to so many seconds for news. Each frame does it once, and
  // the program between the frames. It answers how many still run.
  static int Work(double seconds = 0);
  // For tests in which nothing may depend on how fast a server is: who waits at all then waits for all transfers.
  static void WaitForAll(bool on);
  // One more authority for certificates, beside the system's: that of a server on this machine.
  static void Trust(std::filesystem::path authorityFile);

 private:
  explicit WebTransfer(std::string url) : url(std::move(url)) {}
  void Start(const WebHeaders& sent);
  void OnHeader(std::string_view line);
  bool OnBody(std::string_view bytes);
  void End(std::string why);

  const std::string url;
  std::optional<std::string> posted;
  std::filesystem::path fileName;
  long bufferSize = 0;

  void* handle = nullptr;  // while it runs
  curl_slist* lines = nullptr;
  std::FILE* file = nullptr;

  std::string body, error;
  WebHeaders headers;
  std::int64_t received = 0;
  float progress = 0;
  int status = 0;
};
