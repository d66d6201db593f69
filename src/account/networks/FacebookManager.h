#pragma once
#include <memory>

#include "account/networks/SocialNetworkClient.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Access to the social network. Without a client, all requests fail at once.
namespace FacebookManager {
using Texts = SocialNetworkClient::Texts;

inline ProcessWide<Event<void()>> sessionOpenedEvent;
inline ProcessWide<Event<void(const std::string& error, const Texts& details)>> loginFailedEvent;

void SetClient(std::shared_ptr<SocialNetworkClient> client);

void LoginWithReadPermissions(const std::vector<std::string>& permissions);  // one of the two events follows
void LoginWithPublishPermissions(const std::vector<std::string>& permissions);
void Logout();
bool IsSessionValid();
std::optional<std::string> GetAccessToken();
bool HasSessionPermissions(const std::vector<std::string>& permissions);
void GraphRequest(const std::string& query, std::function<void(const std::optional<Texts>&)> done);
std::string GraphAddress();
void LogEvent(const std::string& name, const Texts& data);
}  // namespace FacebookManager

// Settings for the social network from the downloaded configuration.
namespace JexFacebook {
inline bool IsLoginEnabled() { return MobileConfigRepository::Vars().socialNetwork.socialLogin; }
}  // namespace JexFacebook
