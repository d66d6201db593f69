#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

#include "engine/web/WebTransfer.h"

// A web transfer that starts when constructed; routines can wait for its end. It fails after 30 seconds of real time
// without download progress, which also limits uploads.
class WWWWrapper final : public Object {
 public:
  static constexpr double noProgressTimeout = 30;

  explicit WWWWrapper(Ref<WebTransfer> transfer);
  ~WWWWrapper() override { Dispose(); }

  bool IsDone() const { return transfer->IsDone(); }
  bool KeepWaiting();
  bool HasTimedOut() const { return !timeoutError.empty(); }
  void Dispose() { transfer->Dispose(); }

  const std::string& Url() const { return transfer->Url(); }
  const std::string& Error() const { return HasTimedOut() ? timeoutError : transfer->Error(); }  // empty: none
  bool FoundNoConnection() const { return transfer->FoundNoConnection(); }  // nothing reached the server
  const std::string& Text() const { return transfer->Text(); }
  const std::string& Bytes() const { return transfer->Bytes(); }
  float Progress() const { return transfer->Progress(); }
  float UploadProgress() const { return transfer->UploadProgress(); }
  std::int64_t BytesDownloaded() const { return transfer->BytesReceived(); }

  // Names are in upper case; lookups ignore the case.
  const WebHeaders& ResponseHeaders() const { return transfer->Headers(); }
  std::optional<std::string> GetResponseHeaderValue(std::string_view name) const;
  std::optional<std::int32_t> GetHttpStatusCode() const;
  std::optional<std::int32_t> GetContentLength() const;
  std::optional<std::string> GetContentEncoding() const { return GetResponseHeaderValue("CONTENT-ENCODING"); }
  std::optional<std::string> GetContentType() const { return GetResponseHeaderValue("CONTENT-TYPE"); }
  std::optional<std::string> GetLocation() const { return GetResponseHeaderValue("LOCATION"); }
  std::optional<std::string> GetStatusHeader() const;  // the "Status" header, not the HTTP status line

  // The cookies that the reply sets, by name. Each value is the whole "name=value" piece as received.
  std::map<std::string, std::string> GetResponseCookies() const;
  std::optional<std::string> GetResponseCookie(const std::string& name) const;

  // Compare the length and the checksum with the headers; absent if the server sent none.
  std::optional<bool> IsCompleteResponse() const;
  std::optional<bool> IsContentValid() const;

 private:
  const Ref<WebTransfer> transfer;
  std::string timeoutError;
  float lastProgress = -1;
  double lastLook = 0, silence = 0;  // real seconds
};
