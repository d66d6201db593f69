#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Asks to delete the account. The player proves ownership by password, by device, or through an identity provider.
class DeleteAccountRequest final : public StoreRequest<> {
 public:
  explicit DeleteAccountRequest(std::string captcha, std::string password = {})
      : StoreRequest("/user/deletion/request", Access::Bearer),
        captcha(std::move(captcha)),
        password(std::move(password)) {}

  void SetDevice(std::string provider, std::string providerApp, std::string deviceId);
  void SetLogin(std::string provider, std::string providerApp, std::string providerToken);

 private:
  enum class UserType { Password, Unbound, Provider };

  void AddFields(FormFields& form) const override;

  const std::string captcha, password;
  UserType userType = UserType::Password;
  std::string provider, providerApp, deviceId, providerToken;
};
