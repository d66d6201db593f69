#pragma once
#include "account/networks/SocialNetworkClient.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

// Who the player is on the social network, and whether they have an account here. With one, the cookie that signs them
// in is on the transports afterwards.
class FacebookLoginCommand final : public TypedBaseCommand<FacebookLoginCommand> {
 public:
  NESTED_ENUM(ResultEnum, FACEBOOK_LOGIN_INIT, FACEBOOK_LOGIN_SUCCESS, FACEBOOK_LOGIN_NO_ACCOUNT, FACEBOOK_LOGIN_CANCEL,
              FACEBOOK_LOGIN_FAILED, FACEBOOK_LOGIN_FAILED_RETRY, FACEBOOK_LOGIN_CONFLICT)

  bool noLoginPrompt = false;  // only when they are signed in there already
  bool isBinding = false;      // asks for an account that is signed in here: nothing is kept

  ResultEnum result = ResultEnum::FACEBOOK_LOGIN_INIT;
  std::string userId, userName, profileUrl;
  std::string errorMessage;
  void KeepIdentity() const;  // with the player who has signed in by it

 private:
  Routine RunInternal() override;
  bool HasUsableSession() const;
  Routine GetReadPermissions();
  Routine GetUserInfo();
  Routine CheckAccount();
  void OnSessionOpened();
  void OnUserInfo(const std::optional<SocialNetworkClient::Texts>& person);
  void OnLoginFailed(const std::string& error, const SocialNetworkClient::Texts& details);

  std::optional<bool> isAnswered;  // by the network's client: whether it worked
  SocialNetworkClient::Texts facebookError;
};
