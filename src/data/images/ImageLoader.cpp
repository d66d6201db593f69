/*
 * Shares downloads and textures between all requests for the same URL. Request serves a cached
 * image at once; otherwise it adds a waiter to a download, which ImageService advances once per
 * frame through request, redirects, retries and decoding until Finish caches the texture and
 * serves the waiters. Each served recipient becomes a holder of the image, and only images without
 * holders may be purged. Downloads, cache and limits live in one process-wide state. Waiters and
 * holders are matched by owner or widget, so ending one never touches the others.
 */
#include "data/images/ImageLoader.h"

#include <list>

#include "core/app/Globals.h"
#include "core/text/StringHelper.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/draw/Texture.h"
#include "engine/files/Bundle.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Workers.h"
#include "engine/ui/TextureWidget.h"
#include "engine/web/Retries.h"
#include "engine/web/WebCache.h"
#include "net/transport/WWWFactory.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"

namespace {
constexpr int maxRedirects = 5;
// A texture is uploaded in the frame that first shows it. After this many new bytes, the remaining images wait for the
// next frame.
constexpr int newBytesPerFrame = 512 << 10;

struct Recipient {
  // Being weak, it keeps no closed screen alive; ForgetEndedOwners clears away what such a screen
  // leaves behind.
  Weak<Object> owner;
  Weak<Object> widget;  // null if only a callback gets the image
};
struct Waiter {
  Recipient recipient;
  ImageLoader::TextureCallback callback;
};
struct Download {
  std::string url;
  std::vector<Waiter> waiters;
  Ref<WWWWrapper> www;  // once started
  int redirects = 0;
  Retries retries{.seconds = 40};       // longer than the 30 s timeout, so that one timeout is retried
  std::shared_future<Picture> picture;  // valid once the file has arrived; decoded by a worker thread
  // Set while the waiters are being served, so that new requests no longer join this download.
  bool isEnding = false;
};
// Starts at zero in each frame and is shared by all downloads that the frame advances.
struct FrameLoad {
  int runningRequests = 0, newBytes = 0;
};
struct CachedImage {
  Ref<Texture> texture;
  int sizeBytes = 0;
  std::vector<Recipient> holders;  // one entry per hold, also by the same owner
  double lastReleaseTime = 0;
};
using Cache = std::map<std::string, CachedImage>;

struct Images {
  std::list<Download> downloads;  // in order of the first request; callbacks may add to the list
  Cache cache;
  ImageLoader::Limits limits;
};
ProcessWide<Images> images;

// The texture is released even if something still shows it, so callers first check that the image
// has no holders.
void Drop(Cache::iterator image) {
  image->second.texture->Release();
  images->cache.erase(image);
}

void ReportAbandoned(const std::string& url, const WWWWrapper& reply, const std::string& message) {
  const std::string type = reply.GetContentType().value_or("");
  const std::string text = StringHelper::GetPlainTextFromHtml(reply.Text(), 140);
  const std::string raw = StringHelper::GetPrintableCharacters(reply.Text(), 140);
  ErrorTrackingManager::LeaveBreadcrumb("ImageLoader asset url: " + url);
  ErrorTrackingManager::LeaveBreadcrumb("ImageLoader bytes: " + std::to_string(reply.BytesDownloaded()) +
                                        ". content-type: " + type);
  ErrorTrackingManager::LeaveBreadcrumb("Text: " + text);
  ErrorTrackingManager::LeaveBreadcrumb("Raw:  " + raw);
  ErrorTrackingManager::LogHandledException(std::runtime_error(message));
  EventLogic::LogEvent(
      "AssetLoadFailure", "ErrorMobile", {}, {}, {},
      {{"url", url}, {"msg", message}, {"content-type", type}, {"content-text", text}, {"content-raw", raw}});
}

// Returns the image file, or an empty string if the reply has none.
std::string ReadFile(const Download& download) {
  const WWWWrapper& reply = *download.www;
  // An unknown completeness counts as complete. A redirect that gets this far was refused by
  // Follow, so its body is not used as an image.
  if (!reply.Error().empty() || reply.GetLocation() || !reply.IsCompleteResponse().value_or(true)) return {};
  if (download.url.find(Bundle::ending) == std::string::npos) return reply.Bytes();

  const auto bundle = Bundle::Open(reply.Bytes());
  if (!bundle) {
    const bool isPage = reply.GetContentType().value_or("").starts_with("text/html");
    ReportAbandoned(download.url, reply,
                    isPage ? "ImageLoader: Abandoned assetBundle loading due to html response."
                           : "ImageLoader: Abandoned assetBundle loading after 2 frames (v2).");
  }
  return bundle && bundle->Main() ? bundle->Main()->content : std::string();
}

// Removes all holds that match the condition.
template <class Condition>
void LetGo(const Condition& isMeant) {
  for (auto& [url, image] : images->cache) {
    const auto ended = std::erase_if(image.holders, [&](const Recipient& holder) { return isMeant(holder, image); });
    // The image itself stays cached. The time decides how soon PurgeToLimit removes it once the
    // last hold has ended.
    if (ended) image.lastReleaseTime = Clock::RealTime();
  }
}

// Registers the hold and tells the recipient. A URL without a cached image, including the empty
// one, gives the callback a null texture and leaves earlier holds alone.
void Serve(const Waiter& waiter, const std::string& url) {
  const auto& [owner, widget] = waiter.recipient;
  const auto image = images->cache.find(url);
  const Ref<Texture> texture = image == images->cache.end() ? nullptr : image->second.texture;
  if (texture) {
    // The widget is about to show another image, so its old hold ends. This must precede the new
    // hold, which would match as well. A null widget is skipped because it would match the holds
    // of all requests made with only a callback.
    if (widget) LetGo([&](const Recipient& holder, const CachedImage&) { return holder.widget == widget; });
    // Done before the callback runs, so that a purge inside the callback can't drop the image.
    image->second.holders.push_back(waiter.recipient);
  }
  if (owner) RunGuarded(owner, [&] { waiter.callback(url, texture); });
}

void Finish(Download& download, FrameLoad& load) {
  // Picture::Decode yields an empty picture for a failed reply or an unreadable file. Nothing is
  // cached then, and a later request downloads again.
  if (const Picture& picture = download.picture.get(); !picture.IsEmpty()) {
    const int bytes = picture.Width() * picture.Height() * int(sizeof *picture.Data());
    load.newBytes += bytes;
    // The key is the requested URL, even after redirects. The image has no holder yet, so its
    // arrival counts as the release time; with 0 it would be the first to be purged.
    images->cache[download.url] = {
        .texture = New<Texture>(picture), .sizeBytes = bytes, .lastReleaseTime = Clock::RealTime()};
  } else {
    // Otherwise the next request could get the same useless file from the web cache.
    WebCache::Remove(download.www->Url());
  }
  download.isEnding = true;  // a callback may request the same URL again
  // Callbacks may cancel other waiters, so each one is taken out before it is served and the list
  // is checked afresh. Waiters are served from the newest to the oldest.
  while (!download.waiters.empty()) {
    const Waiter last = std::move(download.waiters.back());
    download.waiters.pop_back();
    Serve(last, download.url);
  }
}

// Retries requests whose reply was lost or incomplete.
bool TryAgain(Download& download) {
  const WWWWrapper& reply = *download.www;
  // With a status code, only a reply known to be incomplete is lost: a complete 404 is final.
  // Without one, any error counts.
  const bool isLost = reply.GetHttpStatusCode() ? reply.IsCompleteResponse() == false : !reply.Error().empty();
  if (!isLost || !download.retries.IsAnotherDue(reply.FoundNoConnection())) return false;
  // Advance makes a new request from the original URL once the retry is due.
  download.www = nullptr;
  return true;
}

// Follows a redirect to a web server, at most `maxRedirects` times.
bool Follow(Download& download, const std::string& location) {
  const bool isWeb = location.starts_with("http://") || location.starts_with("https://");
  // The sixth redirect is refused. The count isn't reset by retries, so it covers the whole
  // download.
  if (!isWeb || ++download.redirects > maxRedirects) return false;
  download.www = WWWFactory::Create(location);
  return true;
}

// Returns false when the download has ended. Images that have arrived are cached even if nobody waits for them.
bool Advance(Download& download, FrameLoad& load) {
  if (download.picture.valid()) {
    const bool isDecoded = download.picture.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    // The budget is checked before an image is added, so one larger than the whole budget still
    // gets through, as the first of its frame. The check for decoding doesn't block.
    if (!isDecoded || load.newBytes >= newBytesPerFrame) return true;
    Finish(download, load);
    return false;
  }
  const bool isWanted = !download.waiters.empty();
  if (!download.www) {
    const ImageLoader::Limits& limits = images->limits;
    // The running requests are counted while the list is walked, so this number covers the
    // downloads ahead of this one.
    const bool isAllowed =
        limits.allowLoading && (limits.maxActiveWebRequests < 0 || load.runningRequests < limits.maxActiveWebRequests);
    // A download that hasn't started is kept only while someone waits for it, whether it is held
    // up by the limit or by the pause before a retry.
    if (!isWanted || !isAllowed || !download.retries.IsTime()) return isWanted;
    download.retries.CountTry();
    download.www = WWWFactory::Create(download.url);
  } else if (!download.www->KeepWaiting()) {
    const auto location = download.www->Error().empty() ? download.www->GetLocation() : std::nullopt;
    // Following the redirect would cost another request for an image that nobody wants any more.
    if (location && !isWanted) return false;
    // Without waiters a lost reply isn't requested again; it goes on to decoding, where it yields
    // no picture.
    if (isWanted && TryAgain(download)) return true;
    if (!location || !Follow(download, *location)) {
      // ReadFile runs here, as it uses the request and may report errors. Only its bytes go to the
      // worker, which therefore needs nothing from the download.
      download.picture = Workers::Start([file = ReadFile(download)] { return Picture::Decode(file); });
      return true;
    }
  } else if (!isWanted) {
    // Nobody waits and the file is still on its way, so the request is dropped.
    return false;
  }
  // Reached by requests that were just started, were redirected or are still running. Downloads
  // being decoded take up no slot.
  ++load.runningRequests;
  return true;
}

// Removes unused images, those released longest ago first. Images in use stay, so the total can
// remain above the limit: with 11 MB cached and 8 MB of it in use, all unused images go and 8 MB
// are left.
void PurgeToLimit() {
  std::vector<Cache::iterator> unused;
  for (auto image = images->cache.begin(); image != images->cache.end(); ++image) {
    if (image->second.holders.empty()) unused.push_back(image);
  }
  std::ranges::sort(unused, {}, [](Cache::iterator image) { return image->second.lastReleaseTime; });
  // Dropping one image leaves the other iterators valid, because the cache is a std::map.
  for (const auto image : unused) {
    if (ImageLoader::TotalBytes() <= images->limits.lowBytes) return;
    Drop(image);
  }
}

// Removes all requests that match the condition.
template <class Condition>
void StopWaiting(const Condition& isMeant) {
  // Only the waiters go. Advance later decides whether a download without any is ended or still
  // cached.
  for (Download& download : images->downloads) {
    std::erase_if(download.waiters, [&](const Waiter& one) { return isMeant(one.recipient, download); });
  }
}

void ForgetEndedOwners() {
  StopWaiting([](const Recipient& recipient, const Download&) { return !recipient.owner; });
  LetGo([](const Recipient& holder, const CachedImage&) { return !holder.owner; });
}

class ImageService final : public Component {
 public:
  void Update() override {
    // Comes first, so that Advance sees which downloads are still wanted and the purge sees which
    // images are still held.
    ForgetEndedOwners();
    FrameLoad load;
    for (auto download = images->downloads.begin(); download != images->downloads.end();) {
      // The next position is taken after Advance, so downloads that callbacks append are reached
      // in the same frame. The list keeps the current element in place when they do.
      download = Advance(*download, load) ? std::next(download) : images->downloads.erase(download);
    }
    if (ImageLoader::TotalBytes() > images->limits.highBytes) PurgeToLimit();
  }
};
// Created by the first request, and again by a later one if the component has gone.
ProcessWide<Weak<ImageService>> service;

template <class Condition>
int BytesWhere(const Condition& isMeant) {
  int bytes = 0;
  for (const auto& [url, image] : images->cache) bytes += isMeant(image) ? image.sizeBytes : 0;
  return bytes;
}

// Either serves the callback before returning or leaves a waiter for ImageService. Without an
// owner nothing happens, and the callback isn't called.
void Request(const Recipient& recipient, const std::string& url, ImageLoader::TextureCallback callback) {
  if (!recipient.owner) return;
  if (!*service) *service = AddService<ImageService>();
  Waiter waiter{recipient, std::move(callback)};
  if (url.empty() || images->cache.contains(url)) return Serve(waiter, url);
  // A download that is ending is passed over: if it failed, a callback asking for the same URL
  // again would otherwise refill the list that Finish is emptying, without end.
  auto download = std::ranges::find_if(images->downloads,
                                       [&](const Download& other) { return other.url == url && !other.isEnding; });
  if (download == images->downloads.end()) {
    download = images->downloads.insert(images->downloads.end(), Download{.url = url});
  }
  download->waiters.push_back(std::move(waiter));
}

// Tries the URLs in order until one has an image. If none has, `tell` gets null.
void RequestFirst(const Recipient& recipient, const ImageLoader::Urls& urls, std::size_t index,
                  const ImageLoader::TextureCallback& tell) {
  // Only an empty list gets here with such an index, and then `tell` isn't called at all.
  if (index >= urls.size()) return;
  Request(recipient, urls[index], [recipient, urls, index, tell](const std::string& url, Texture* texture) {
    // With two URLs, a failure of the first requests the second, and its result is told either
    // way. Cancelling the current waiter ends the chain, since its callback never runs.
    if (texture || index + 1 >= urls.size()) return tell(url, texture);
    RequestFirst(recipient, urls, index + 1, tell);
  });
}

// Cancels the widget's earlier requests, whose images could arrive later and cover this one.
void RequestFor(Object* widget, Object* owner, const ImageLoader::Urls& urls,
                const ImageLoader::TextureCallback& tell) {
  // The owner doesn't matter here, as another owner's late image would cover this one too. Without
  // a widget, nothing is cancelled.
  if (widget) StopWaiting([&](const Recipient& recipient, const Download&) { return recipient.widget == widget; });
  RequestFirst({owner, widget}, urls, 0, tell);
}

void ExpectTarget(const TextureWidget* target, const std::string& url, const Object* owner) {
  // A component is reported by the name of its game object.
  if (const auto* component = dynamic_cast<const Component*>(owner)) owner = component->gameObject;
  const auto* object = dynamic_cast<const GameObject*>(owner);
  ErrorTrackingManager::BreadCrumbAssert(
      target != nullptr, "ImageLoader -> Load",
      "Target == Null; Url is : " + url + " Owner is : " + (object ? object->name : ""));
}
}  // namespace

void ImageLoader::Load(Object* owner, const std::string& url, TextureCallback callback) {
  Request({owner, nullptr}, url, std::move(callback));
}

void ImageLoader::Load(Object* owner, const Urls& urls, TextureWidget* target, unsigned flags) {
  ExpectTarget(target, urls.empty() ? "" : urls.front(), owner);
  RequestFor(target, owner, urls,
             [target = Weak<TextureWidget>(target), flags, owner = Weak<Object>(owner)](const std::string& url,
                                                                                        Texture* texture) {
               // The widget keeps its present image and the hold on it. The target is checked
               // again because it may have been destroyed since the request.
               if (!texture) return ExpectTarget(target, url, owner);
               if (!target) return;
               target->SetTexture(texture);
               if (flags & SetAlpha) target->SetAlpha(1);
               if (flags & PixelPerfect) target->SetNativeSize();
               if (flags & SetActive) target->gameObject->SetActive(true);
             });
}

void ImageLoader::Load(Object* owner, const Urls& urls, GUIStreamedTexture* target, unsigned flags,
                       const TextureCallback& callback) {
  RequestFor(target, owner, urls,
             [target = Weak<GUIStreamedTexture>(target), flags, callback](const std::string& url, Texture* texture) {
               // Called for a null texture too, so that the loading animation ends when no URL has
               // an image. The callback below hears only of success.
               if (target) target->ReplaceLoadingWithStreamedImage(texture);
               if (!texture) return;
               if (target) {
                 if (flags & PixelPerfect) target->baseTexture->SetNativeSize();
                 if (flags & SetActive) target->gameObject->SetActive(true);
               }
               // Runs without a target as well, so this overload also works with a callback alone.
               if (callback) callback(url, texture);
             });
}

// For a list of URLs, this matches only the one being tried at the moment, and ends the attempts
// after it too.
void ImageLoader::Cancel(const Object* owner, const std::string& url) {
  StopWaiting([&](const Recipient& recipient, const Download& download) {
    return recipient.owner == owner && download.url == url;
  });
}
void ImageLoader::CancelAll(const Object* owner) {
  StopWaiting([&](const Recipient& recipient, const Download&) { return recipient.owner == owner; });
}
// Ends all holds of this owner on the texture, however often it was requested. The texture stays
// cached until a purge.
void ImageLoader::Release(const Object* owner, const Texture* texture) {
  LetGo([&](const Recipient& holder, const CachedImage& image) {
    return holder.owner == owner && image.texture == texture;
  });
}
void ImageLoader::ReleaseAll(const Object* owner) {
  LetGo([&](const Recipient& holder, const CachedImage&) { return holder.owner == owner; });
}
void ImageLoader::Remove(const Object* owner) {
  CancelAll(owner);
  ReleaseAll(owner);
}

void ImageLoader::Purge(const std::vector<std::string>& urls) {
  Cache& cache = images->cache;
  for (const std::string& url : urls) {
    const auto image = cache.find(url);
    if (image != cache.end() && image->second.holders.empty()) Drop(image);
  }
}
void ImageLoader::PurgeAll() {
  Cache& cache = images->cache;
  for (auto image = cache.begin(); image != cache.end();) {
    // Taken before Drop, which invalidates the iterator of the erased image.
    const auto next = std::next(image);
    if (image->second.holders.empty()) Drop(image);
    image = next;
  }
}

int ImageLoader::ActiveBytes() {
  return BytesWhere([](const CachedImage& image) { return !image.holders.empty(); });
}
int ImageLoader::PurgeableBytes() {
  return BytesWhere([](const CachedImage& image) { return image.holders.empty(); });
}
ImageLoader::Limits& ImageLoader::GetLimits() { return images->limits; }
