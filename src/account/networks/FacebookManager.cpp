#include "account/networks/FacebookManager.h"

#include <algorithm>

#include "engine/device/OutsideServices.h"
#include "services/ErrorTrackingManager.h"

namespace {
constexpr const char* service = "social network";

class Unavailable final : public SocialNetworkClient {
  void Login(const std::vector<std::string>&, std::function<void(const LoginAnswer&)> done) override {
    done({OutsideServices::SignIn(service), {}, {}});
  }
  void Logout() override {}
  std::optional<std::string> AccessToken() const override { return {}; }
  std::vector<std::string> Permissions() const override { return {}; }
  void GraphRequest(const std::string&, std::function<void(const std::optional<Texts>&)> done) override { done({}); }
  std::string GraphAddress() const override { return {}; }
  void LogEvent(const std::string& name, const Texts& data) override { OutsideServices::Record(service, name, data); }
};
ProcessWide<std::shared_ptr<SocialNetworkClient>> client{
    []() -> std::shared_ptr<SocialNetworkClient> { return std::make_shared<Unavailable>(); }};
SocialNetworkClient& Client() { return **client; }
}  // namespace

namespace FacebookManager {
void SetClient(std::shared_ptr<SocialNetworkClient> to) { *client = std::move(to); }

void LoginWithReadPermissions(const std::vector<std::string>& permissions) {
  Client().Login(permissions, [](const SocialNetworkClient::LoginAnswer& answer) {
    if (answer.isSignedIn) {
      ErrorTrackingManager::LeaveBreadcrumb("Facebook Session Opened Event");
      sessionOpenedEvent->Raise();
    } else {
      loginFailedEvent->Raise(answer.error, answer.details);
    }
  });
}
void LoginWithPublishPermissions(const std::vector<std::string>& permissions) { LoginWithReadPermissions(permissions); }
void Logout() { Client().Logout(); }
bool IsSessionValid() { return GetAccessToken().has_value(); }
std::optional<std::string> GetAccessToken() { return Client().AccessToken(); }
bool HasSessionPermissions(const std::vector<std::string>& permissions) {
  const auto given = Client().Permissions();
  return std::ranges::all_of(permissions,
                             [&](const auto& one) { return std::ranges::find(given, one) != given.end(); });
}
void GraphRequest(const std::string& query, std::function<void(const std::optional<Texts>&)> done) {
  Client().GraphRequest(query, std::move(done));
}
std::string GraphAddress() { return Client().GraphAddress(); }
void LogEvent(const std::string& name, const Texts& data) { Client().LogEvent(name, data); }
}  // namespace FacebookManager
