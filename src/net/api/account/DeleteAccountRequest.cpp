/*
 * Builds the form for one of three proofs of ownership. The password is used unless SetDevice or
 * SetLogin is called before sending. Both switch userType, which selects the fields that AddFields
 * writes, so the last call decides.
 */
#include "net/api/account/DeleteAccountRequest.h"

#include "net/transport/FormFields.h"

void DeleteAccountRequest::SetDevice(std::string provider, std::string providerApp, std::string deviceId) {
  userType = UserType::Unbound;
  this->provider = std::move(provider);
  this->providerApp = std::move(providerApp);
  this->deviceId = std::move(deviceId);
}

void DeleteAccountRequest::SetLogin(std::string provider, std::string providerApp, std::string providerToken) {
  userType = UserType::Provider;
  this->provider = std::move(provider);
  this->providerApp = std::move(providerApp);
  this->providerToken = std::move(providerToken);
}

void DeleteAccountRequest::AddFields(FormFields& form) const {
  form.Add("captcha", captcha);
  // Ends the form here, so a proof by password carries no provider fields.
  if (userType == UserType::Password) return form.Add("password", password);
  form.Add("provider", provider);
  form.Add("providerApp", providerApp);
  if (userType == UserType::Unbound)
    form.Add("deviceID", deviceId);
  else
    form.Add("providerToken", providerToken);
}
