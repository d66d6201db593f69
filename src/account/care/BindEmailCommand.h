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

  // An identity to bind it to in place of a password; the address may then be empty.
  struct Identity {
    std::string provider, app, token;
  };
  std::optional<Identity> identity;

  const char* messageKey = "webrequest.procsignup";  // while the account is bound
  bool showFailure = true;                           // otherwise the caller tells the player
  std::function<bool(const Request&)> shouldShowFailure;

  Outcome outcome = Outcome::Refused;
  std::string errorMessage;           // the server's; empty when it could not be reached
  Ref<UpgradeDeviceRequest> request;  // absent when the server didn't even let the call begin

 private:
  Routine RunInternal() override;

  std::string email, password;
};
