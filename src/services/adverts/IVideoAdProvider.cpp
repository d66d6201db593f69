/*
 * Turns a configured source into a provider that callers use without knowing the client behind it.
 * The factory works out the source's context once, and the provider keeps it as its location or
 * placement. The two real providers hold no video state of their own: they pass each call on to
 * the shared manager of their client.
 */
#include "services/adverts/IVideoAdProvider.h"

#include "core/config/MobileConfigAdverts.h"
#include "engine/data/Text.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/JexChartboostManager.h"
#include "services/adverts/JexLevelPlayManager.h"

namespace {
// Stands in for providers without a class here, so callers needn't check for null. It is enabled
// but never has a video, its wait ends at once, and showing gives a default VideoData.
class NullVideoAdProvider final : public IVideoAdProvider {
  bool IsEnabled() const override { return true; }
  bool IsVideoReady() const override { return false; }
  std::string Name() const override { return "NullVideoProvider"; }
  Routine WaitForVideoRequest() override { co_return; }
  RoutineOf<VideoData> ShowVideo() override { co_return VideoData(); }
};

class ChartboostVideoAdProvider final : public IVideoAdProvider {
 public:
  explicit ChartboostVideoAdProvider(std::string context) : location(std::move(context)) {}

 private:
  bool IsEnabled() const override { return JexChartboostManager::IsEnabled(); }
  bool IsVideoReady() const override { return JexChartboostManager::Instance().IsVideoReady(location); }
  std::string Name() const override { return "Chartboost"; }
  void PrepareVideo() override { JexChartboostManager::Instance().PrepareVideo(location); }
  Routine WaitForVideoRequest() override { return JexChartboostManager::Instance().WaitForVideoRequest(location); }
  RoutineOf<VideoData> ShowVideo() override { return JexChartboostManager::Instance().ShowVideo(location); }

  const std::string location;
};

class LevelPlayVideoAdProvider final : public IVideoAdProvider {
 public:
  // Placements start with a small letter: "PostGame" becomes "postGame". An empty context stays
  // empty, and CanAsk then refuses it.
  explicit LevelPlayVideoAdProvider(const std::string& context)
      : placement(context.empty() ? "" : ToLower(Substring(context, 0, 1)) + Substring(context, 1)) {}

 private:
  bool IsEnabled() const override { return JexLevelPlayManager::IsEnabled(); }
  // The flag is for interstitial videos as a whole, not for this placement.
  bool IsVideoReady() const override { return CanAsk() && JexLevelPlayManager::Instance().hasInterstitialVideoOffers; }
  std::string Name() const override { return "LevelPlay"; }
  Routine WaitForVideoRequest() override {
    // Loading starts in this wait, so this class leaves PrepareVideo empty.
    if (CanAsk()) co_await JexLevelPlayManager::Instance().WaitForInterstitialVideos(placement);
  }
  RoutineOf<VideoData> ShowVideo() override { return JexLevelPlayManager::Instance().ShowInterstitialVideo(placement); }
  bool CanAsk() const { return IsEnabled() && !placement.empty(); }

  const std::string placement;
};
}  // namespace

Ref<IVideoAdProvider> CreateVideoAdProvider(const MobileConfig::Source& source) {
  // The provider gets its own text and keeps no reference to the source, so it may outlive a
  // change of configuration.
  const std::string context = StringTable::Expand(source.context, AdLogic::GetTargetingData());
  switch (source.provider) {
    case VideoAdProvider::Chartboost: return New<ChartboostVideoAdProvider>(context);
    case VideoAdProvider::LevelPlay: return New<LevelPlayVideoAdProvider>(context);
    default: return New<NullVideoAdProvider>();
  }
}
