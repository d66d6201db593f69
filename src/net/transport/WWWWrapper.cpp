/*
 * Adds a silence timeout to a web transfer and reads single values out of its reply headers.
 * KeepWaiting has to be called repeatedly, because only its calls measure the silence and abort a
 * stalled transfer. After a timeout, its error text replaces the transfer's own and no status code
 * is reported. The header readers return an absent value when their header is missing.
 */
#include "net/transport/WWWWrapper.h"

#include <algorithm>
#include <utility>

#include "engine/data/Digest.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/object/Clock.h"
#include "engine/web/WebTransfer.h"

WWWWrapper::WWWWrapper(Ref<WebTransfer> transfer) : transfer(std::move(transfer)) {}

bool WWWWrapper::KeepWaiting() {
  if (IsDone() || !Error().empty()) return false;
  // During a long frame the reply may have arrived unread, so each frame counts as at most one second of silence.
  constexpr double longestFrame = 1;
  const double sinceLastLook = Clock::RealTime() - std::exchange(lastLook, Clock::RealTime());
  // As lastProgress starts at -1, a first progress of 0 resets the silence, so the huge span since
  // a lastLook of 0 isn't counted. Later, ten frames of 5 seconds without progress add 10 seconds,
  // not 50.
  silence = Progress() == lastProgress ? silence + std::min(sinceLastLook, longestFrame) : 0;
  lastProgress = Progress();
  if (silence <= noProgressTimeout) return true;
  timeoutError = "Internet Request Timeout";
  Dispose();  // aborts the transfer
  return false;
}

std::optional<std::string> WWWWrapper::GetResponseHeaderValue(std::string_view name) const {
  for (const auto& [header, value] : ResponseHeaders()) {
    if (EqualsIgnoringCase(header, name)) return value;
  }
  return {};
}

// A status of 0 means that none is known, and becomes an absent value.
std::optional<std::int32_t> WWWWrapper::GetHttpStatusCode() const {
  if (!IsDone() || HasTimedOut() || !transfer->Status()) return {};
  return transfer->Status();
}

std::optional<std::string> WWWWrapper::GetStatusHeader() const {
  const std::string line = GetResponseHeaderValue("STATUS").value_or("");  // "HTTP/1.1 200 OK,203"
  const auto comma = line.find(',');
  return comma == line.npos ? std::nullopt : std::optional(line.substr(comma + 1));
}

std::optional<std::int32_t> WWWWrapper::GetContentLength() const {
  std::int32_t length = 0;
  const auto text = GetResponseHeaderValue("CONTENT-LENGTH");
  return text && ReadText(*text, length) ? std::optional(length) : std::nullopt;
}

// Attributes such as the path become entries, too; callers look up cookies by name. Each value is the whole piece as
// received, including a leading blank, because it is sent back in this form.
std::map<std::string, std::string> WWWWrapper::GetResponseCookies() const {
  std::map<std::string, std::string> cookies;
  const auto header = GetResponseHeaderValue("SET-COOKIE");
  if (!header) return cookies;
  // "a=1; path=/,b=2" gives the entries a, path and b, with " path=/" as the value of path. A
  // comma inside a date also splits, and a later piece replaces an earlier one of the same name.
  // Without another separator, end is the header's size, which ends the loop.
  for (std::size_t start = 0; start <= header->size();) {
    const std::size_t end = std::min(header->find_first_of(",;", start), header->size());
    const std::string piece = header->substr(start, end - start);
    const std::string_view name = Trim(piece);
    cookies[std::string(Trim(name.substr(0, name.find('='))))] = piece;
    start = end + 1;
  }
  return cookies;
}

std::optional<std::string> WWWWrapper::GetResponseCookie(const std::string& name) const {
  const auto cookies = GetResponseCookies();
  const auto found = cookies.find(name);
  return found == cookies.end() ? std::nullopt : std::optional(found->second);
}

std::optional<bool> WWWWrapper::IsCompleteResponse() const {
  // With a content encoding, the announced length is that of the encoded bytes, so it can't be
  // compared with decoded ones.
  if (GetContentEncoding() || Device::apiLevel == 15 || Device::apiLevel == 16) return {};
  const auto length = GetContentLength();
  return length ? std::optional(*length == BytesDownloaded()) : std::nullopt;
}

std::optional<bool> WWWWrapper::IsContentValid() const {
  if (GetContentEncoding()) return {};
  // The server's own header wins over the standard one if both are sent.
  auto announced = GetResponseHeaderValue("Jex-CONTENT-MD5");
  if (!announced) announced = GetResponseHeaderValue("CONTENT-MD5");
  return announced ? std::optional(*announced == Base64Encode(Md5(Bytes()))) : std::nullopt;
}
