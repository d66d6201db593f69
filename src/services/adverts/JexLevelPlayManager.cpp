/*
 * Runs rewarded and interstitial videos through one mediation client. NotifyConfigLoaded connects
 * the events, passes on the consent and the player's id, and starts the client. WaitForOffer loads
 * a video and waits for the availability event, and Show plays it and waits until an event closes
 * or fails it. The outcome travels through shared members such as videoIsPlaying and
 * hasVideoFinishedSuccessfully, so only one video may be shown at a time and its result must be
 * read before the next.
 */
#include "services/adverts/JexLevelPlayManager.h"

#include "account/consent/GDPRManager.h"
#include "core/app/Globals.h"
#include "core/config/MobileConfigRepository.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Conversion.h"
#include "engine/object/Waits.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/device/DeviceLogic.h"

static constexpr const char* mediationName = "LevelPlay";
static MediationClient& Mediation() { return MediationClient::Instance(); }

JexLevelPlayManager& JexLevelPlayManager::Instance() {
  if (!*instance) *instance = GameObject::Create("LevelPlayManager", Globals())->Add<JexLevelPlayManager>();
  return **instance;
}

const MobileConfig::AdMediation& JexLevelPlayManager::Config() {
  static const MobileConfig::AdMediation none;
  const auto& config = MobileConfigRepository::Vars().adMediation;
  return config ? *config : none;
}

bool JexLevelPlayManager::IsEnabled() {
  return JexUtilities::MeetsDeviceSpec(Config().isEnabledOn) && DeviceLogic::IsMobileBuild();
}

// While the consent is unknown nothing is sent, so the client isn't told of a refusal that the
// player never gave.
static void SendConsentToMediation(GDPRManager::State consent) {
  using enum GDPRManager::State;
  if (consent != UNINITIALIZED) Mediation().SetConsent(consent == NO_CONSENT_REQUIRED || consent == CONSENT_GRANTED);
}

void JexLevelPlayManager::NotifyConfigLoaded() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // csUserId also marks that the client was started. Later calls return here, which keeps the
  // handlers from being added twice and leaves the first player's id in place.
  if (!IsEnabled() || csUserId || !player) return;
  ListenToClient();
  // The client must know the player's consent before it starts.
  GDPRManager::onGDPRStateChanged->Add(this, SendConsentToMediation);
  // The event reports only changes, so the present state must be sent by hand.
  SendConsentToMediation(GDPRManager::GetState());
  csUserId = player->csUserId;
  Mediation().SetUserId(ToText(*csUserId));
  Mediation().Start(Config().appKey);
}

bool JexLevelPlayManager::IsRewardedPlacementCapped(const std::string& placement) const {
  return Mediation().IsCapped(Kind::Rewarded, placement);
}
bool JexLevelPlayManager::HasRewardedVideoFor(std::int32_t userId) const {
  return IsEnabled() && IsRewardedVideoAvailableForUser(userId) && Mediation().IsAvailable(Kind::Rewarded);
}
void JexLevelPlayManager::PrepareRewardedVideos() { Mediation().ClearServerParameters(); }
void JexLevelPlayManager::PrepareRewardedVideos(const std::string& key, const std::string& value) {
  // Clears first, so that no parameter from an earlier video remains beside the new one.
  PrepareRewardedVideos();
  Mediation().SetServerParameters({{key, value}});
}

// ---- Waiting and showing
static double RequestTimeOut(MediationClient::Kind kind) {
  const auto& config = JexLevelPlayManager::Config();
  return kind == MediationClient::Kind::Rewarded ? config.rewardedVideoRequestTimeoutSeconds
                                                 : config.interstitialVideoRequestTimeoutSeconds;
}

static void ReportMediationError(const std::string& placement, const char* step, const std::exception& error) {
  EventLogic::VideoProviderException(mediationName, placement, step, error);
  ErrorTrackingManager::LogHandledException(error);
}

// Ends when an offer exists, when the placement is capped, or when the time is up. Callers learn
// the result from the offer flag, not from the routine.
Routine JexLevelPlayManager::WaitForOffer(Kind kind, std::string placement) {
  const bool isCapped = Mediation().IsCapped(kind, placement);
  // Overwrites the flag from earlier waits. A capped placement counts as having no offer, even if
  // the client has a video.
  HasOffers(kind) = !isCapped && Mediation().IsAvailable(kind);
  if (isCapped || HasOffers(kind)) co_return;

  const RealSeconds timeOut(RequestTimeOut(kind));
  try {
    // The answer comes through onAvailabilityChanged, which sets the flag that the loop below
    // watches.
    Mediation().Load(kind);
  } catch (const std::exception& error) {
    ReportMediationError(placement, kind == Kind::Rewarded ? "WaitForRewardedVideoOffers" : "WaitForInterstitialVideos",
                         error);
    HasOffers(kind) = false;
    co_return;
  }
  // A failed load doesn't end the wait, for another network may still answer.
  while (!HasOffers(kind) && timeOut.KeepWaiting()) co_await NextFrame();
}

Routine JexLevelPlayManager::Show(Kind kind, std::string placement) {
  // Clear the last video's outcome first, because the early return below must not leave an old
  // success behind.
  hasVideoFinishedSuccessfully = false;
  lastErrorMessage.clear();
  if (Mediation().IsCapped(kind, placement) || !HasOffers(kind)) {
    lastErrorMessage = "There is no offer";
    co_return;
  }

  currentPlacement = placement;
  // Set both flags before calling the client, so that an event raised during the call isn't
  // overwritten afterwards.
  videoIsPlaying = true;
  hasVideoOpened = false;
  try {
    Mediation().Show(kind, placement);
  } catch (const std::exception& error) {
    ReportMediationError(placement, kind == Kind::Rewarded ? "ShowRewardedVideo" : "ShowInterstitialVideo", error);
    // This clears videoIsPlaying, so the loop below ends without waiting.
    OnShowFailed(kind, error.what());
  }
  // The offer is used up, whether or not the video opened, so the next one needs another
  // WaitForOffer.
  if (kind == Kind::Interstitial) hasInterstitialVideoOffers = false;

  // An open video has no time limit, but a video that never opens must not block the game.
  const RealSeconds timeOut(std::max(RequestTimeOut(kind), 1.0));
  while (videoIsPlaying && (hasVideoOpened || timeOut.KeepWaiting())) co_await NextFrame();
  // Handled like a failure reported by the client, so that the flags and the error message are set
  // in the same way.
  if (videoIsPlaying) OnShowFailed(kind, "The video did not open");
}

RoutineOf<VideoData> JexLevelPlayManager::ShowInterstitialVideo(std::string placement) {
  co_await Show(Kind::Interstitial, placement);
  // Read directly after Show, before another video can reset it.
  co_return VideoData{.didVideoComplete = hasVideoFinishedSuccessfully};
}

// ---- Client events
void JexLevelPlayManager::ListenToClient() {
  MediationClient& client = Mediation();
  // Both WaitForOffer and Show rely on this flag, and it may change at any time between them.
  client.onAvailabilityChanged.Add(this, [this](Kind kind, bool isAvailable) { HasOffers(kind) = isAvailable; });
  client.onOpened.Add(this, &JexLevelPlayManager::OnOpened);
  client.onClicked.Add(this, [this](Kind kind, const AdInfo& ad) {
    // Clicks on rewarded videos aren't reported.
    if (kind == Kind::Interstitial) Report(kind, "VideoAdClicked", ad);
  });
  client.onClosed.Add(this, &JexLevelPlayManager::OnClosed);
  client.onRewarded.Add(this, &JexLevelPlayManager::OnRewarded);
  client.onShowFailed.Add(this, &JexLevelPlayManager::OnShowFailed);
}

void JexLevelPlayManager::OnOpened(Kind kind, const AdInfo& ad) {
  // Lifts the time limit in Show, which from now on waits for the video to close or fail.
  hasVideoOpened = true;
  Report(kind, "VideoAdOpened", ad);
}
void JexLevelPlayManager::OnClosed(Kind kind, const AdInfo& ad) {
  videoIsPlaying = false;
  // An interstitial video succeeds by being closed. A rewarded one succeeds only through
  // OnRewarded, so closing it without a reward leaves the result false.
  if (kind == Kind::Interstitial) hasVideoFinishedSuccessfully = true;
  Report(kind, "VideoAdClosed", ad);
}
void JexLevelPlayManager::OnRewarded(const AdInfo& ad) {
  hasVideoFinishedSuccessfully = true;
  Report(Kind::Rewarded, "VideoAdRewarded", ad);
}
// Serves both the client's event and Show itself. Clearing videoIsPlaying is what releases the
// waiting routine.
void JexLevelPlayManager::OnShowFailed(Kind kind, const std::string& error) {
  HasOffers(kind) = videoIsPlaying = hasVideoFinishedSuccessfully = false;
  lastErrorMessage = error.empty() ? "Unknown" : error;
}

void JexLevelPlayManager::Report(Kind kind, const std::string& eventName, const AdInfo& ad) const {
  EventLogic::Data data{{"timestamp", ToText(DateTime::Now())},
                        {"LevelPlayAdNetwork", ad.adNetwork},
                        {"LevelPlayInstanceName", ad.instanceName},
                        {"LevelPlaySegmentName", ad.segmentName},
                        {"LevelPlayInstanceId", ad.instanceId},
                        {"LevelPlayCountry", ad.country},
                        {"LevelPlayAdUnit", ad.adUnit},
                        {"LevelPlayAuctionId", ad.auctionId}};
  // Revenue is optional: a missing value is left out, so that it can't be mistaken for zero.
  if (ad.revenue) data["LevelPlayRevenue"] = ToText(*ad.revenue);
  if (ad.lifetimeRevenue) data["LevelPlayLifetimeRevenue"] = ToText(*ad.lifetimeRevenue);
  if (!currentPlacement.empty()) {
    data["LevelPlayPlacementId"] = currentPlacement;
    // The client may not know the placement. Then its id is still reported, but without a name or
    // reward.
    if (const auto placement = Mediation().FindPlacement(currentPlacement)) {
      data["LevelPlayPlacementName"] = placement->placementName;
      data["LevelPlayRewardName"] = placement->rewardName;
      data["LevelPlayRewardAmount"] = ToText(placement->rewardAmount);
    }
  }
  // Both kinds share the same data and differ only in the function that logs them.
  const auto log = kind == Kind::Rewarded ? EventLogic::RewardedVideoEvent : EventLogic::InterstitialVideoEvent;
  log(eventName, mediationName, data);
}
