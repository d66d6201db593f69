/*
 * Declares one function for each kind of usage event, so that callers needn't know how events are
 * named, filed in folders or divided among the services. `Init` comes first, then a session is
 * started for the player; the other functions can be called from anywhere and return nothing.
 * Features with a function of their own should use it rather than `LogEvent`, since it puts in the
 * folders that keep their events together.
 */
#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

// Reports usage events to analytics, and a few milestones to the attribution service and the social network. These
// functions never fail.
namespace EventLogic {
using Data = std::map<std::string, std::string>;
using Value = std::optional<std::int64_t>;

// Also starts an anonymous session. Milestones for the attribution service are dropped until this
// has run and the service has started.
void Init();
// Goes only to the social network.
void LogAppActivated();
void LogAnonymousSession();
// Call it once the client session has its active player; before that it does nothing.
void LogPlayerSession();
void LogRegistration(const std::string& method);
void LogTutorialComplete();
// Reaches only the attribution service, and only for levels that have a token in its
// configuration.
void LogLevelReached(int level);
void LogFriendReferral();

// Events are grouped by up to three folders; empty ones are left out.
void LogEvent(const std::string& name, const std::string& folder = {}, const std::string& subfolder = {},
              const std::string& subfolder2 = {}, Value value = {}, const Data& data = {});

// Steps of sign-in and sign-up, with the session's IP addresses.
void LogMobileRegistration(const std::string& name, const std::string& folder, const std::string& subfolder = {},
                           const std::string& subfolder2 = {}, const std::string& target = {});
// Reports exactly what `LogMobileRegistration` does, so only the names and folders passed in can
// tell the two apart.
void LogDesktopRegistration(const std::string& name, const std::string& folder, const std::string& subfolder = {},
                            const std::string& subfolder2 = {}, const std::string& target = {});
void LogLanguage(const std::string& language, const std::string& source);
// The url is sent whole, including any query. `isAppInit` is reported as "true" or "false".
void LogDeepLinkURLEvent(const std::string& url, const std::string& code, bool isAppInit);
void LogScreenResolution(int width, int height, bool fullScreen);
void LowMemoryPanelDisplayed();
// The name and the id are those of the blocked player, not of the one who blocks.
void LogPlayerBlocked(const std::string& username, const std::string& userId);
void LogPlayerUnBlocked(const std::string& username, const std::string& userId);

// Adverts
void LogBrandImpressionEvent(const std::string& brandCode, const std::string& location, const Data& additional = {});
// `name` is the event itself; `subfolder` is filed below "RewardedVideo".
void RewardedVideoEvent(const std::string& name, const std::string& subfolder, const Data& data = {});
// Filed below "VideoAd", like the provider events that follow, so that a query on this folder
// finds them together.
void InterstitialVideoEvent(const std::string& name, const std::string& subfolder, const Data& data = {});
void VideoProviderFailed(const std::string& provider, const std::string& location, const std::string& error);
// Only the text of `what()` is reported, not the type of the exception.
void VideoProviderException(const std::string& provider, const std::string& location, const std::string& function,
                            const std::exception& exception);
void VideoProviderTimedOut(const std::string& provider, const std::string& location);
void VideoAdPlaybackFailed(const std::string& provider, const std::string& location);
// In this event and the next three, the provider is found in the data under "provider", not in a
// folder.
void VideoAdFailed(const std::string& placement, const std::string& providers);
void VideoAdStarted(const std::string& placement, const std::string& provider);
void VideoAdSkipped(const std::string& placement, const std::string& provider);
void VideoAdCompleted(const std::string& placement, const std::string& provider);
void VideoAdNoProviders(const std::string& placement);

// Features
void LogCoinsGameEvent(const std::string& name, const std::string& room, Value value = {}, const Data& data = {});
// `subfolder2` comes before `value`, so a caller with a value but no third folder has to pass `{}`
// for the folder.
void LogCoinsEvent(const std::string& name, const std::string& subfolder, const std::string& subfolder2 = {},
                   Value value = {}, const Data& data = {});
// Differs from `LogFteEvent` in more than the capitals: here the first argument is the name of the
// event, there it is a folder.
void LogFTEEvent(const std::string& name, const Data& data = {});
void LogFteEvent(const std::string& folder, const std::string& subfolder);
void LogModularFteEvent(const std::string& subfolder);
void LogVelMoraEvent(const std::string& name, const std::string& subfolder, Value value = {}, const Data& data = {});
// Pass an empty source or a price of 0 if there is none; the entry is then left out of the data.
void LogPromoBundleEvent(const std::string& name, const std::string& bundle, const std::string& source, double price);
// For steps that have no function of their own; those of navigation belong in
// `LogApparelNavigationEvent`, which fixes the second folder.
void LogApparelEvent(const std::string& name, const std::string& subfolder, const std::string& subfolder2 = {},
                     Value value = {}, const Data& data = {});
void LogApparelNavigationEvent(const std::string& name, const std::string& subfolder2 = {}, Value value = {},
                               const Data& data = {});
// The general form for this shop. The three functions after it take no `subfolder`, because each
// puts in its own: "Navigation", "Compare" or "Filter".
void LogTopShopEvent(const std::string& name, const std::string& subfolder, const std::string& subfolder2 = {},
                     Value value = {}, const Data& data = {});
void LogTopShopNavigationEvent(const std::string& name, const std::string& subfolder2 = {}, Value value = {},
                               const Data& data = {});
void LogTopShopCompareEvent(const std::string& name, const std::string& subfolder2 = {}, Value value = {},
                            const Data& data = {});
void LogTopShopFilterEvent(const std::string& name, const std::string& subfolder2 = {}, Value value = {},
                           const Data& data = {});
}  // namespace EventLogic
