#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>

#include "engine/object/Object.h"
#include "engine/web/WebHeaders.h"

class WebExchange;

// One HTTP transfer. Starts when created, and is aborted when disposed or no longer referenced. Any number can run at
// once. Redirects are not followed, only the caller's headers are sent, and certificates are always checked.
//
//     const auto transfer = WebTransfer::Get(url);
//     co_await transfer;
//     if (transfer->Error().empty()) Use(transfer->Text());
class WebTransfer final : public Object {
 public:
  // Without headers this gets a file that is the same for everybody. Such a call shares a running transfer of the same
  // address, and uses the cache (`WebCache.h`); a "Cache-Control" header alone asks for a newer copy. Throws
  // std::invalid_argument if a header contains a line break.
  static Ref<WebTransfer> Get(std::string url, const WebHeaders& headers = {});
  static Ref<WebTransfer> Post(std::string url, std::string body, const WebHeaders& headers = {});
  // Streams the body to a file through a buffer of the size given. Only a reply with status 200 leaves a file.
  static Ref<WebTransfer> Download(std::string url, std::filesystem::path file, long bufferSize = 65536);
  ~WebTransfer() override;

  const std::string& Url() const;
  bool IsDone() const;
  bool KeepWaiting() const { return !IsDone(); }
  float Progress() const;  // 0 to 1; grows whenever bytes arrive, also without a length
  float UploadProgress() const;
  std::int64_t BytesReceived() const;

  // Empty when all went well. A status from 400 is an error too: its headers and body stay readable.
  const std::string& Error() const;
  int Status() const;  // 0 without a reply
  // Whether the transfer failed before anything was sent, because the host wasn't found or couldn't be reached.
  bool FoundNoConnection() const;
  // Names in upper case, repeated ones joined with ",". "STATUS" is the status line in three fields.
  const WebHeaders& Headers() const;
  const std::string& Text() const;  // as received, a byte-order mark included
  const std::string& Bytes() const { return Text(); }

  void Dispose();  // aborts what still runs

  // Advances all transfers, and waits up to `seconds` if there is nothing to do. Called in each frame and between
  // frames. Returns how many transfers are still running.
  static int Work(double seconds = 0);
  static double LastReply();  // when any server was last heard, in real time
  // For tests that must not depend on a server's speed: `Work` with a wait returns only when all transfers are done.
  static void WaitForAll(bool on);
  // For tests: how long a reply is delayed, and whether it is lost. By default, neither.
  struct Trip {
    double delay = 0;  // seconds, from the request on
    bool isLost = false;
  };
  static void SetLine(std::function<Trip(const std::string& url)> line);
  // Trusts one more certificate authority besides the system's, for a server on this machine.
  static void Trust(std::filesystem::path authorityFile);

 private:
  explicit WebTransfer(std::shared_ptr<WebExchange> exchange);

  const std::shared_ptr<WebExchange> exchange;
  bool isDisposed = false;  // but other transfers still use the exchange
  double arrival = 0;       // in real time
  bool isLost = false;
};
