#include "account/networks/FacebookLoginCommand.h"

#include "account/networks/FacebookManager.h"
#include "account/networks/ProviderCheck.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "engine/object/Waits.h"
#include "net/api/account/CheckProviderRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using enum FacebookLoginCommand::ResultEnum;

Routine FacebookLoginCommand::RunInternal() {
  if (HasUsableSession()) {
    co_await GetUserInfo();
    result = *isAnswered ? FACEBOOK_LOGIN_SUCCESS : FACEBOOK_LOGIN_FAILED;
  }
  if (result != FACEBOOK_LOGIN_SUCCESS) {
    if (noLoginPrompt) co_return;
    co_await GetReadPermissions();
  }
  if (result == FACEBOOK_LOGIN_SUCCESS) co_await CheckAccount();
}

bool FacebookLoginCommand::HasUsableSession() const {
  return !FacebookManager::GetAccessToken().value_or("").empty() &&
         FacebookManager::HasSessionPermissions({"email", "public_profile"});
}

// Whether the client's error details give this reason for a failed login.
static bool IsReason(const SocialNetworkClient::Texts& details, std::string_view reason) {
  for (const auto& [key, text] : details) {
    if (key.ends_with(":ErrorLoginFailedReason")) return text.ends_with(reason);
  }
  return false;
}

Routine FacebookLoginCommand::GetReadPermissions() {
  FacebookManager::sessionOpenedEvent->Add(this, &FacebookLoginCommand::OnSessionOpened);
  FacebookManager::loginFailedEvent->Add(this, &FacebookLoginCommand::OnLoginFailed);
  do {
    isAnswered.reset();
    FacebookManager::LoginWithReadPermissions({"email", "public_profile", "user_friends"});
    co_await Until([this] { return isAnswered.has_value(); });
  } while (IsReason(facebookError, ":SystemLoginDisallowedWithoutError"));
  FacebookManager::sessionOpenedEvent->RemoveAll(this);
  FacebookManager::loginFailedEvent->RemoveAll(this);

  if (*isAnswered) co_await GetUserInfo();
  if (*isAnswered) {
    result = FACEBOOK_LOGIN_SUCCESS;
  } else if (IsReason(facebookError, ":SystemLoginError")) {
    errorMessage = StringTable::GetExpandedString("SocialLogin.systemLoginError");
    result = FACEBOOK_LOGIN_FAILED_RETRY;
  } else if (IsReason(facebookError, ":UserLoginCancelled") || IsReason(facebookError, ":SystemLoginCancelled")) {
    result = FACEBOOK_LOGIN_CANCEL;
  } else {
    result = FACEBOOK_LOGIN_FAILED;
  }
}
void FacebookLoginCommand::OnSessionOpened() {
  isAnswered = true;
  facebookError.clear();
}
void FacebookLoginCommand::OnLoginFailed(const std::string& error, const SocialNetworkClient::Texts& details) {
  isAnswered = false;
  errorMessage = error;
  facebookError = details;
}

static std::string FullName(const SocialNetworkClient::Texts& person) {
  const auto text = [&](const char* key) {
    const auto found = person.find(key);
    return found == person.end() ? std::string() : found->second;
  };
  std::string name = text("name");
  if (!name.empty()) return name;
  for (const char* part : {"first_name", "middle_name", "last_name"}) {
    if (!name.empty() && !text(part).empty()) name += " ";
    name += text(part);
  }
  return name;
}

Routine FacebookLoginCommand::GetUserInfo() {
  isAnswered.reset();
  FacebookManager::GraphRequest(
      "me", [self = Weak<FacebookLoginCommand>(this)](const std::optional<SocialNetworkClient::Texts>& person) {
        if (self) self->OnUserInfo(person);
      });
  co_await Until([this] { return isAnswered.has_value(); });
}

void FacebookLoginCommand::OnUserInfo(const std::optional<SocialNetworkClient::Texts>& person) {
  isAnswered = person && person->contains("id");
  if (!*isAnswered) return;
  userId = person->at("id");
  userName = FullName(*person);
  profileUrl = FacebookManager::GraphAddress() + "/" + userId + "/picture?type=normal";
}

Routine FacebookLoginCommand::CheckAccount() {
  const auto request = New<CheckProviderRequest>("Facebook", EnvironmentConfig::Instance().apiKeys.socialApiKey,
                                                 FacebookManager::GetAccessToken().value_or(""));
  const auto answer = co_await CheckProvider(Ref<BaseCommand>(this), request, "Facebook Login");
  if (answer == ExecuteRequestCommand::Result::Canceled) {
    result = FACEBOOK_LOGIN_CANCEL;
  } else if (answer == ExecuteRequestCommand::Result::Success) {
    if (isBinding) co_return;
    UseAccountOf(*request);
  } else if (request->result == CheckProviderRequest::Result::FACEBOOK_CONNECT) {
    result = FACEBOOK_LOGIN_CONFLICT;
  } else if (request->result == CheckProviderRequest::Result::NO_JEX_ACCOUNT) {
    result = FACEBOOK_LOGIN_NO_ACCOUNT;
  } else {
    result = FACEBOOK_LOGIN_FAILED;
  }
}

void FacebookLoginCommand::KeepIdentity() const {
  if (userId.empty()) return;
  Player& player = *PlayerLogic::CurrentPlayer();
  player.facebookUserId = userId;
  player.facebookUserName = userName;
  player.facebookProfileUrl = profileUrl;
  SessionLogic::SaveAutoLoginCredentials(userId, RavorerRequestHandler::Instance().cookies.Get("Jex").value_or(""));
}
