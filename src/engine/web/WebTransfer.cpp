#include "engine/web/WebTransfer.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/web/WebExchange.h"

// Running file requests, by address.
static ProcessWide<std::map<std::string, std::weak_ptr<WebExchange>>> underWay;

static ProcessWide<std::function<WebTransfer::Trip(const std::string& url)>> line;

void WebTransfer::SetLine(std::function<Trip(const std::string& url)> newLine) { *line = std::move(newLine); }

WebTransfer::WebTransfer(std::shared_ptr<WebExchange> with) : exchange(std::move(with)) {
  if (!*line) return;
  const Trip trip = (*line)(exchange->url);
  arrival = Clock::RealTime() + trip.delay;
  isLost = trip.isLost;
}

static std::shared_ptr<WebExchange> FindUnderWay(const std::string& url) {
  const auto found = underWay->find(url);
  const auto exchange = found == underWay->end() ? nullptr : found->second.lock();
  return exchange && !exchange->IsDone() ? exchange : nullptr;
}

Ref<WebTransfer> WebTransfer::Get(std::string url, const WebHeaders& headers) {
  if (headers.empty()) {
    if (const auto shared = FindUnderWay(url)) return Ref<WebTransfer>(new WebTransfer(shared));
  }
  const auto exchange = std::make_shared<WebExchange>(std::move(url));
  exchange->isOfFile = std::ranges::all_of(
      headers, [](const auto& header) { return EqualsIgnoringCase(header.first, "Cache-Control"); });
  exchange->Start(headers);
  if (headers.empty() && !exchange->IsDone()) {
    std::erase_if(*underWay, [](const auto& entry) { return entry.second.expired(); });
    (*underWay)[exchange->url] = exchange;
  }
  return Ref<WebTransfer>(new WebTransfer(exchange));
}
Ref<WebTransfer> WebTransfer::Post(std::string url, std::string body, const WebHeaders& headers) {
  const auto exchange = std::make_shared<WebExchange>(std::move(url));
  exchange->posted = std::move(body);
  exchange->Start(headers);
  return Ref<WebTransfer>(new WebTransfer(exchange));
}
Ref<WebTransfer> WebTransfer::Download(std::string url, std::filesystem::path file, long bufferSize) {
  const auto exchange = std::make_shared<WebExchange>(std::move(url));
  exchange->fileName = std::move(file);
  exchange->bufferSize = bufferSize;
  exchange->Start({});
  return Ref<WebTransfer>(new WebTransfer(exchange));
}
WebTransfer::~WebTransfer() = default;

void WebTransfer::Dispose() {
  if (IsDone()) return;
  if (exchange.use_count() == 1) return exchange->Abort();
  isDisposed = true;
}

const std::string& WebTransfer::Url() const { return exchange->url; }
bool WebTransfer::IsDone() const {
  return isDisposed || (exchange->IsDone() && (arrival == 0 || Clock::RealTime() >= arrival));
}
float WebTransfer::Progress() const { return exchange->progress; }
float WebTransfer::UploadProgress() const { return exchange->UploadProgress(); }
std::int64_t WebTransfer::BytesReceived() const { return exchange->received; }
const std::string& WebTransfer::Error() const {
  static const std::string none, aborted = "Aborted", lost = "Lost";
  if (isDisposed) return aborted;
  if (!IsDone()) return none;
  return isLost ? lost : exchange->error;
}
int WebTransfer::Status() const { return isLost ? 0 : exchange->status; }
bool WebTransfer::FoundNoConnection() const { return isDisposed ? !exchange->HasLeft() : exchange->foundNoConnection; }
const WebHeaders& WebTransfer::Headers() const { return exchange->headers; }
const std::string& WebTransfer::Text() const { return exchange->body; }

int WebTransfer::Work(double seconds) { return WebExchange::Work(seconds); }
