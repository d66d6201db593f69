#pragma once
#include "core/commands/TypedBaseCommand.h"

class Request;
class UpgradeDeviceRequest;

// Binds the guest's account of this device to an e-mail address or an identity, so that it can be played on other
// devices.
class BindEmailCommand final : public TypedBaseCommand<BindEmailCommand> {
 public:
  enum class Outcome { Bound, Refused, Canceled };

  static Ref<BindEmailCommand> Create(BaseCommand* parent, const std::string& email, const std::string& password);

  // Binds the account to an identity instead of a password. The e-mail address may then be empty.
  struct Identity {
    std::string provider, app, token;
  };
  std::optional<Identity> identity;

  const char* messageKey = "webrequest.procsignup";  // shown while the account is being bound
  bool showFailure = true;                           // otherwise the caller shows errors
  std::function<bool(const Request&)> shouldShowFailure;

  Outcome outcome = Outcome::Refused;
  std::string errorMessage;           // the server's; empty when it could not be reached
  Ref<UpgradeDeviceRequest> request;  // null if the captcha request failed

 private:
  Routine RunInternal() override;

  std::string email, password;
};
