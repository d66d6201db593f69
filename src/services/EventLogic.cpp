/*
 * Turns what happens in the game into calls of three services: analytics through
 * `AmplitudeManager`, attribution through `AdjustHelper`, and the social network through
 * `FacebookEventManager`. Usage events end in `LogEvent`; the functions differ in the event names
 * and folders they fix and in the details they add to the data. Functions of one feature build on
 * each other, so a change to `LogCoinsEvent` also reaches `LogCoinsGameEvent`. Milestones go to
 * the other two services directly, some of them without an analytics event.
 */
#include "services/EventLogic.h"

#include "core/config/EnvironmentConfig.h"
#include "engine/data/Conversion.h"
#include "net/transport/ClientSession.h"
#include "services/AdjustHelper.h"
#include "services/AmplitudeManager.h"
#include "services/FacebookEventManager.h"
#include "state/player/Player.h"

using String = const std::string&;

namespace EventLogic {
// The anonymous session comes last: `StartSession` marks the analytics as initialized, after which
// `AmplitudeManager::Create` would no longer start the client.
void Init() {
  AdjustHelper::Init();
  AmplitudeManager::Create();
  FacebookEventManager::Init();
  LogAnonymousSession();
}
void LogAppActivated() { FacebookEventManager::LogActivateApp(); }
void LogAnonymousSession() { AmplitudeManager::StartAnonymousSession(); }
void LogPlayerSession() {
  // Without an active player, the session stays as it is.
  if (const auto& player = ClientSession::Instance().activePlayer) AmplitudeManager::StartSession(player->csUserId);
}
// The method becomes the first folder of the analytics event and also goes to the social network.
// Attribution gets only the name of the step.
void LogRegistration(String method) {
  FacebookEventManager::LogRegistration(method);
  LogEvent("registation", method);  // reports are built on this spelling
  AdjustHelper::TrackEvent("registration");
}
// Goes to the social network and to attribution, but leaves no analytics event.
void LogTutorialComplete() {
  FacebookEventManager::LogTutorialComplete();
  AdjustHelper::TrackEvent("tutorial_completed");
}
void LogLevelReached(int level) {
  const std::string event = "ReachLevel" + std::to_string(level);
  const auto& attribution = EnvironmentConfig::Instance().attribution;
  // Level 10 gives "ReachLevel10". The token is checked here because `TrackEvent` would log a
  // warning for each level that has none, and would still pass the event on.
  if (attribution.enabled && attribution.GetToken(event)) AdjustHelper::TrackEvent(event);
}
void LogFriendReferral() { AdjustHelper::TrackEvent("FriendRefer"); }

// The single way from here to analytics, where the folders become the properties "st1", "st2" and
// "st3" and the value becomes "v".
void LogEvent(String name, String folder, String subfolder, String subfolder2, Value value, const Data& data) {
  AmplitudeManager::CustomEvent(name, folder, subfolder, subfolder2, value, data);
}

void LogMobileRegistration(String name, String folder, String subfolder, String subfolder2, String target) {
  const ClientSession& session = ClientSession::Instance();
  // An address that isn't cached is reported as empty text, so both keys are in each of these
  // events. The target, by contrast, is left out when empty.
  Data data{{"clientIP", session.cachedClientIP.value_or("")}, {"forwardIP", session.cachedForwardIP.value_or("")}};
  if (!target.empty()) data["target"] = target;
  LogEvent(name, folder, subfolder, subfolder2, {}, data);
}
void LogDesktopRegistration(String name, String folder, String subfolder, String subfolder2, String target) {
  LogMobileRegistration(name, folder, subfolder, subfolder2, target);
}
void LogLanguage(String language, String source) {
  // The source takes the place of the first folder; the language itself is in the data.
  LogEvent("LanguageSelection", source, {}, {}, {}, {{"language", language}});
}
void LogDeepLinkURLEvent(String url, String code, bool isAppInit) {
  LogEvent("DeepLink", {}, {}, {}, {},
           {{"DeepLinkUrl", url}, {"DeepLinkCode", code}, {"DeepLinkInit", isAppInit ? "true" : "false"}});
}
void LogScreenResolution(int width, int height, bool fullScreen) {
  // A window of 1920 by 1080 is reported as "1920x1080".
  LogEvent("ScreenResolution", {}, {}, {}, {},
           {{"resolution", std::to_string(width) + "x" + std::to_string(height)}, {"fullscreen", ToText(fullScreen)}});
}
void LowMemoryPanelDisplayed() { LogEvent("LowMemoryPanelDisplayed", "Errors", "Memory"); }

// Blocking and unblocking share one event name, "PlayerBlocked"; only the second folder,
// "BlockAdd" or "BlockRemove", tells them apart.
static void LogBlocking(const char* action, String username, String userId) {
  LogEvent("PlayerBlocked", "BlockPlayer", action, {}, {},
           {{"PlayerBlockedName", username}, {"PlayerBlockedUserID", userId}});
}
void LogPlayerBlocked(String username, String userId) { LogBlocking("BlockAdd", username, userId); }
void LogPlayerUnBlocked(String username, String userId) { LogBlocking("BlockRemove", username, userId); }

// Adverts

void LogBrandImpressionEvent(String brandCode, String location, const Data& additional) {
  Data data = additional;
  // `insert` keeps entries that exist, so a "Brand" or "ImpressionLocation" in `additional` wins
  // over the arguments.
  data.insert({{"Brand", brandCode}, {"ImpressionLocation", location}});
  LogEvent("BrandImpression", {}, {}, {}, {}, data);
}
void RewardedVideoEvent(String name, String subfolder, const Data& data) {
  LogEvent(name, "RewardedVideo", subfolder, {}, {}, data);
}
void InterstitialVideoEvent(String name, String subfolder, const Data& data) {
  LogEvent(name, "VideoAd", subfolder, {}, {}, data);
}
void VideoProviderFailed(String provider, String location, String error) {
  // As in the three functions below, the provider is the second folder and the location the third,
  // so failures can be grouped by either.
  LogEvent("VideoProviderFailed", "VideoAd", provider, location, {}, {{"error", error}});
}
void VideoProviderException(String provider, String location, String function, const std::exception& exception) {
  LogEvent("VideoProviderException", "VideoAd", provider, location, {},
           {{"function", function}, {"exception", exception.what()}, {"message", exception.what()}});
}
void VideoProviderTimedOut(String provider, String location) {
  LogEvent("VideoProviderTimeout", "VideoAd", provider, location);
}
void VideoAdPlaybackFailed(String provider, String location) {
  LogEvent("VideoAdPlaybackFailure", "VideoAd", provider, location);
}
// On this platform these events are reported as "PostGame", whatever the advert's placement.
static void LogVideoAd(const char* name, String provider) {
  // The provider goes into the data here, because "PostGame" takes the second folder.
  InterstitialVideoEvent(name, "PostGame", {{"provider", provider}});
}
void VideoAdFailed(String /*placement*/, String providers) { LogVideoAd("VideoAdLoadFailure", providers); }
void VideoAdStarted(String /*placement*/, String provider) { LogVideoAd("VideoAdStart", provider); }
void VideoAdSkipped(String /*placement*/, String provider) { LogVideoAd("VideoAdSkipped", provider); }
void VideoAdCompleted(String /*placement*/, String provider) { LogVideoAd("VideoAdCompleted", provider); }
// Unlike the four events above, this one keeps its placement, as the second folder.
void VideoAdNoProviders(String placement) { InterstitialVideoEvent("VideoAdNoProviders", placement); }

// Features

void LogCoinsGameEvent(String name, String room, Value value, const Data& data) {
  // The room moves to the third folder: room "A" is filed under "Coins", "CoinsGame", "A".
  LogCoinsEvent(name, "CoinsGame", room, value, data);
}
void LogCoinsEvent(String name, String subfolder, String subfolder2, Value value, const Data& data) {
  LogEvent(name, "Coins", subfolder, subfolder2, value, data);
}
// The caller names the event, and "FTE" is its first folder. In `LogFteEvent` below, "FTE" is the
// name of the event and the caller chooses the folders.
void LogFTEEvent(String name, const Data& data) { LogEvent(name, "FTE", "MOBILEV3", {}, {}, data); }
void LogFteEvent(String folder, String subfolder) { LogEvent("FTE", folder, subfolder); }
// For "Intro" this logs the event "FTE" with the folders "Modular" and "Intro".
void LogModularFteEvent(String subfolder) { LogFteEvent("Modular", subfolder); }
void LogVelMoraEvent(String name, String subfolder, Value value, const Data& data) {
  LogEvent(name, "Velmora", subfolder, {}, value, data);
}
void LogPromoBundleEvent(String name, String bundle, String source, double price) {
  Data data{{"BundleName", bundle}};
  if (!source.empty()) data["Source"] = source;
  // A price of 0 or less adds no "Price", so such an event can't be mistaken for a sale at 0.
  if (price > 0) data["Price"] = ToText(price);
  LogEvent(name, "Promotions", "PromoBundles", {}, {}, data);
}
void LogApparelEvent(String name, String subfolder, String subfolder2, Value value, const Data& data) {
  LogEvent(name, "Apparel", subfolder, subfolder2, value, data);
}
void LogApparelNavigationEvent(String name, String subfolder2, Value value, const Data& data) {
  // Fixes the second folder, so the caller's `subfolder2` stays the third.
  LogApparelEvent(name, "Navigation", subfolder2, value, data);
}
// The navigation, compare and filter events below all pass through here, so they share the first
// folder and differ in the second.
void LogTopShopEvent(String name, String subfolder, String subfolder2, Value value, const Data& data) {
  LogEvent(name, "Zazuraz2", subfolder, subfolder2, value, data);
}
void LogTopShopNavigationEvent(String name, String subfolder2, Value value, const Data& data) {
  LogTopShopEvent(name, "Navigation", subfolder2, value, data);
}
void LogTopShopCompareEvent(String name, String subfolder2, Value value, const Data& data) {
  LogTopShopEvent(name, "Compare", subfolder2, value, data);
}
void LogTopShopFilterEvent(String name, String subfolder2, Value value, const Data& data) {
  LogTopShopEvent(name, "Filter", subfolder2, value, data);
}
}  // namespace EventLogic
