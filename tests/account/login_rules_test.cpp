#include <gtest/gtest.h>

#include "account/LoginErrorConfig.h"
#include "account/LoginLogic.h"
#include "account/signup/SignUpErrors.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "net/api/account/SignUpRequest.h"
#include "net/api/session/LoginRequest.h"

TEST(LoginLogic, ChecksNamesAndPasswords) {
  const struct {
    const Regex& rule;
    const char* text;
    bool fits;
  } cases[] = {
      {LoginLogic::usernameSignupRE, "abc", false},       {LoginLogic::usernameSignupRE, "Juno", true},
      {LoginLogic::usernameSignupRE, "Juno_Vale", false}, {LoginLogic::usernameSignupRE, "abcdefghijklmnopq", false},
      {LoginLogic::usernameLoginRE, "Juno_Vale", true},   {LoginLogic::usernameLoginRE, "Jörg", true},
      {LoginLogic::usernameLoginRE, "Juno\n", false},     {LoginLogic::passwordSignupRE, "abc;def", true},
      {LoginLogic::passwordSignupRE, "abc*def", false},   {LoginLogic::passwordSignupRE, "abc def", false},
      {LoginLogic::passwordLoginRE, "abc*def", true},     {LoginLogic::passwordLoginRE, "abc def", false},
  };
  for (const auto& one : cases) EXPECT_EQ(one.rule.IsIn(one.text), one.fits) << one.text;
  EXPECT_TRUE(LoginLogic::IsSignupUsernameSuggestionValid("MARLOW72", "marlow"));
  EXPECT_FALSE(LoginLogic::IsSignupUsernameSuggestionValid("xMarlow", "marlow"));
  EXPECT_FALSE(LoginLogic::IsSignupUsernameSuggestionValid("", ""));
}

TEST(LoginLogic, ADeviceKeepsItsId) {
  World world;
  const std::string id = LoginLogic::GetDeviceID();
  EXPECT_EQ(id.size(), 40U);
  EXPECT_EQ(LoginLogic::GetDeviceID(), id);
  Settings::Remove("login.androidguid");
  EXPECT_NE(LoginLogic::GetDeviceID(), id);
}

TEST(LoginErrorConfig, PicksTheMostSpecificRuleThatApplies) {
  LoginErrorConfig rules;
  const auto add = [&](const char* text, const char* context, const char* ignore = "") {
    auto& rule = rules.errorList.emplace_back();
    rule.type = "LoginRequest";
    rule.gsErrorCode = "UserDisabled";
    rule.text = text;
    rule.context = context;
    rule.ignore = ignore;
  };
  add("quiet", "", "late");
  add("general", "");
  add("known", "why");
  World world;
  LoginErrorConfig::SetRules(rules);
  const auto request = New<LoginRequest>();
  EXPECT_FALSE(LoginErrorConfig::HasError(*request));
  request->errorCode = 143;
  EXPECT_EQ(LoginErrorConfig::GetError(*request)->text, "quiet");
  EXPECT_EQ(LoginErrorConfig::GetError(*request, {{"late", ""}})->text, "general");
  EXPECT_EQ(LoginErrorConfig::GetError(*request, {{"late", ""}, {"why", ""}})->text, "known");

  LoginErrorConfig::Init();  // the packaged rules
  EXPECT_TRUE(LoginErrorConfig::HasError(*request));
  EXPECT_FALSE(LoginErrorConfig::GetError(*request));
}

TEST(SignUpErrors, OfferANameLikeTheOneThatIsTaken) {
  World world;
  LoginErrorConfig::Init();
  const auto request = New<SignUpRequest>();
  request->username = "Marlow";
  request->apiErrorCode = ApiError::Signup_UsernameInUse;
  for (const char* suggestion : {"marlow72", "Juno"}) {
    request->suggestedUsername = suggestion;
    const SignUpError error = LoginLogic::HandleSignUpError(*request);
    EXPECT_EQ(error.suggestedUserName, suggestion == std::string("Juno") ? "" : suggestion);
    EXPECT_FALSE(error.errorMessage.empty());
  }
  EXPECT_FALSE(LoginLogic::SignUpShouldErrorFilter(*request));
  request->apiErrorCode = ApiError::Throttled;
  EXPECT_TRUE(LoginLogic::SignUpShouldErrorFilter(*request));
  EXPECT_TRUE(LoginLogic::DeviceSignUpErrorFilter(*request));
}
