/*
 * Plays one advert video for a placement behind a covering panel, and records how it went.
 * `RunInternal` checks the view limit, then hands the providers to `Play` one after another until
 * one reports a completed video. Once a source is found and adverts may play, each path that runs
 * to its end marks the limit as either shown or skipped.
 */
#include "services/adverts/ShowInterstitialAdVideoCommand.h"

#include "core/config/MobileConfigAdverts.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "options/sound/MusicCommand.h"
#include "services/EventLogic.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/AdViewLimitLogic.h"
#include "services/adverts/IVideoAdProvider.h"
#include "services/adverts/PrePostVideoPanel.h"

static constexpr double leastBackgroundSeconds = 2;

Ref<ShowInterstitialAdVideoCommand> ShowInterstitialAdVideoCommand::Create(BaseCommand* parent,
                                                                           InterstitialAdVideoPlacement placement) {
  const auto command = TypedBaseCommand::Create(parent);
  command->placement = placement;
  return command;
}

void ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement placement) {
  const auto* source = AdLogic::FindPlacementSource(placement, AdLogic::GetTargetingData());
  // Nothing is prepared when the limit refuses the advert, as `RunInternal` would refuse it too.
  if (source && AdViewLimitLogic::ShouldShowAd(source->adViewLimitId)) CreateVideoAdProvider(*source)->PrepareVideo();
}

// The source's own provider comes first, then that of its fallback.
static std::vector<Ref<IVideoAdProvider>> ProvidersOf(InterstitialAdVideoPlacement placement,
                                                      const MobileConfig::Source& source) {
  std::vector providers{CreateVideoAdProvider(source)};
  const auto* fallback = AdLogic::FindFallbackPlacementSource(placement, &source, AdLogic::GetTargetingData());
  // The list has one entry, or two if the source allows a fallback and one is found.
  if (source.useFallback && fallback) providers.push_back(CreateVideoAdProvider(*fallback));
  return providers;
}

Routine ShowInterstitialAdVideoCommand::RunInternal() {
  const auto* source = AdLogic::FindPlacementSource(placement, AdLogic::GetTargetingData());
  if (!source || (AutoScriptRunner::IsPresent() && !AutoScriptRunner::PlayAds())) co_return;
  const std::string limitId = source->adViewLimitId;  // also applies to the fallback's video
  if (!AdViewLimitLogic::ShouldShowAd(limitId)) co_return AdViewLimitLogic::MarkAdSkipped(limitId);

  backgroundPanel = Own(CreatePrePostVideoPanel());
  // The two seconds include the time spent on loading: if a video is ready after 1.5 seconds,
  // `Play` waits another 0.5.
  backgroundPanelTimer = Clock::RealTime() + leastBackgroundSeconds;
  const auto providers = ProvidersOf(placement, *source);
  for (const auto& provider : providers) {
    // A playback that fails is treated like a missing video, so the next provider gets its turn.
    if (co_await Play(provider)) co_return AdViewLimitLogic::MarkAdShown(limitId);
  }
  ReportNoVideo(providers);
  AdViewLimitLogic::MarkAdSkipped(limitId);
}

RoutineOf<bool> ShowInterstitialAdVideoCommand::Play(Ref<IVideoAdProvider> provider) {
  provider->PrepareVideo();
  if (!provider->IsVideoReady()) co_await provider->WaitForVideoRequest();
  // The wait can also end without a video, so readiness is checked a second time.
  if (!provider->IsVideoReady()) co_return false;

  co_await RealSeconds(backgroundPanelTimer - Clock::RealTime());
  co_await backgroundPanel->FadeOutSponsor();
  // The music ends only once a video is ready, so a provider without one doesn't silence it.
  if (MusicCommand* music = MusicCommand::Instance()) music->EndMusic();

  const std::string placementName = ToText(placement);
  EventLogic::VideoAdStarted(placementName, provider->Name());
  const VideoData video = co_await provider->ShowVideo();
  if (!video.didVideoComplete) {
    // Existing reports expect the placement in the provider's parameter, so keep this order.
    EventLogic::VideoAdPlaybackFailed(placementName, provider->Name());
  } else if (video.wasVideoSkipped) {
    EventLogic::VideoAdSkipped(placementName, provider->Name());
  } else {
    EventLogic::VideoAdCompleted(placementName, provider->Name());
  }
  // A skipped video counts as shown, because `wasVideoSkipped` matters only when
  // `didVideoComplete` is set.
  co_return video.didVideoComplete;
}

// Separates two cases: no provider is enabled, or the enabled ones, joined like "A,B", gave no
// completed video.
void ShowInterstitialAdVideoCommand::ReportNoVideo(const std::vector<Ref<IVideoAdProvider>>& providers) const {
  std::vector<std::string> names;
  for (const auto& provider : providers) {
    if (provider->IsEnabled()) names.push_back(provider->Name());
  }
  if (names.empty()) {
    EventLogic::VideoAdNoProviders(ToText(placement));
  } else {
    EventLogic::VideoAdFailed(ToText(placement), Join(names, ","));
  }
}
