/*
 * Checks sign-up input against an ordered list of rules and reports the first broken one, both to
 * event tracking and to the caller. Both kinds of sign-up share the name rules; the one by e-mail
 * adds the password and the address.
 */
#include "account/PanelError.h"

#include "account/LoginLogic.h"
#include "core/text/StringHelper.h"
#include "services/EventLogic.h"

using StringHelper::ValidateEmail;

namespace LoginLogic {
namespace {
struct Rule {
  bool isBroken;
  PanelErrorLocation location;
  const char *event, *text;
};

// The conditions are already evaluated when the list is built, but only the first broken rule is
// logged and returned. If none is broken, the result has location NONE and converts to false.
PanelError FirstBroken(std::initializer_list<Rule> rules, const char* subfolder) {
  for (const Rule& rule : rules) {
    if (!rule.isBroken) continue;
    EventLogic::LogMobileRegistration(rule.event, "MobileRegistration", subfolder);
    return {rule.location, StringTable::GetExpandedString(rule.text)};
  }
  return {};
}

using enum PanelErrorLocation;
Rule NoEmailAsName(const std::string& name) {
  return {ValidateEmail(name), USER, "EmailForUsername", "EmailForUsername"};
}
Rule UsualName(const std::string& name) {
  return {!usernameSignupRE.IsIn(name), USER, "Signup_UsernameInvalid", "SignUpRequest.Signup_UsernameInvalid"};
}
}  // namespace

// An address breaks both name rules because of its "@", so the rule with the more exact text comes
// first.
PanelError ValidateFacebookSignupError(const std::string& name) {
  return FirstBroken({NoEmailAsName(name), UsualName(name)}, "ValidateFacebookSignupError");
}
PanelError ValidateEmailSignupError(const std::string& name, const std::string& password, const std::string& email) {
  return FirstBroken(
      {NoEmailAsName(name),
       UsualName(name),
       {!passwordSignupRE.IsIn(password), PASSWORD, "Signup_PasswordInvalid", "SignUpRequest.Signup_PasswordInvalid"},
       {!ValidateEmail(email), EMAIL, "Signup_EmailInvalid", "SignUpRequest.Signup_EmailInvalid"}},
      "ValidateEmailSignupError");
}
}  // namespace LoginLogic
