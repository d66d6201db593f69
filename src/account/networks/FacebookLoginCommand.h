#pragma once
#include "account/networks/SocialNetworkClient.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

// Gets the player's identity from the social network, and looks up its account. If there is one, the request handlers
// then have its cookie.
class FacebookLoginCommand final : public TypedBaseCommand<FacebookLoginCommand> {
 public:
  NESTED_ENUM(ResultEnum, FACEBOOK_LOGIN_INIT, FACEBOOK_LOGIN_SUCCESS, FACEBOOK_LOGIN_NO_ACCOUNT, FACEBOOK_LOGIN_CANCEL,
              FACEBOOK_LOGIN_FAILED, FACEBOOK_LOGIN_FAILED_RETRY, FACEBOOK_LOGIN_CONFLICT)

  bool noLoginPrompt = false;  // fails if the player isn't signed in there yet
  bool isBinding = false;      // a player is already signed in and keeps their own cookie

  ResultEnum result = ResultEnum::FACEBOOK_LOGIN_INIT;
  std::string userId, userName, profileUrl;
  std::string errorMessage;
  void KeepIdentity() const;  // stores the identity with the signed-in player

 private:
  Routine RunInternal() override;
  bool HasUsableSession() const;
  Routine GetReadPermissions();
  Routine GetUserInfo();
  Routine CheckAccount();
  void OnSessionOpened();
  void OnUserInfo(const std::optional<SocialNetworkClient::Texts>& person);
  void OnLoginFailed(const std::string& error, const SocialNetworkClient::Texts& details);

  std::optional<bool> isAnswered;  // the client's answer: whether the call succeeded
  SocialNetworkClient::Texts facebookError;
};
