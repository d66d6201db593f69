#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>

#include "engine/object/Object.h"
#include "engine/web/WebHeaders.h"

class WebExchange;

// One transfer: running once created, aborted when disposed or let go. Any number run at once. Redirects are not
// followed, nothing is sent but the caller's headers, and certificates are always checked.
//
//     const auto transfer = WebTransfer::Get(url);
//     co_await transfer;
//     if (transfer->Error().empty()) Use(transfer->Text());
class WebTransfer final : public Object {
 public:
  // A header that holds a line break is refused with std::invalid_argument. Without headers it asks for a file, which
  // is the same for everybody: it joins a transfer of the same address that is under way, and a copy that the server
  // lets the client keep (`WebCache.h`) is there at once. "Cache-Control" alone asks for a newer one.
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
  // It has failed, and nothing of it has left the device: there was no host, or no connection to it.
  bool FoundNoConnection() const;
  // Names in upper case, repeated ones joined with ",". "STATUS" is the status line in three fields.
  const WebHeaders& Headers() const;
  const std::string& Text() const;  // as received, a byte-order mark included
  const std::string& Bytes() const { return Text(); }

  void Dispose();  // aborts what still runs

  // Moves all transfers on; with nothing to do, waits up to so many seconds for news. Each frame does it once, and
  // the program between the frames. It answers how many still run.
  static int Work(double seconds = 0);
  static double LastReply();  // when any server was last heard, in real time
  // For tests in which nothing may depend on how fast a server is: who waits at all then waits for all transfers.
  static void WaitForAll(bool on);
  // For tests, too: what happens to each answer on its way. Nothing does without a line.
  struct Trip {
    double delay = 0;  // seconds, from the request on
    bool isLost = false;
  };
  static void SetLine(std::function<Trip(const std::string& url)> line);
  // One more authority for certificates, beside the system's: that of a server on this machine.
  static void Trust(std::filesystem::path authorityFile);

 private:
  explicit WebTransfer(std::shared_ptr<WebExchange> exchange);

  const std::shared_ptr<WebExchange> exchange;
  bool isDisposed = false;  // while others still wait for the same
  double arrival = 0;       // in real time
  bool isLost = false;
};
