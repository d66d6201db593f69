/*
 * Sends the data of a new account, and collects what the reply's headers hold besides its body:
 * the login cookie and a suggested name. An empty provider selects the form with e-mail address
 * and password, any other value the one with provider fields. An error reply for a user who
 * already exists can be read like a success, and then fills the same response.
 */
#include "net/api/account/SignUpRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/WWWWrapper.h"
#include "net/transport/store/ApiError.h"

void SignUpRequest::AddFields(FormFields& form) const {
  form.Add("username", username);
  if (SignUpWithEmailAndPassword()) {
    form.Add("email", email);
    form.Add("password", password);
  } else {
    form.Add("provider", provider);
    form.Add("providerApp", providerApp);
    form.Add("providerToken", providerToken);
    form.AddIfSet("deviceId", deviceId);
  }
  // Sent with either form, if set.
  form.AddIfSet("providerID", providerId);
  form.Add("captcha", captcha);
  form.Add("requestCount", requestCount);
}

void SignUpRequest::OnResponse(const WWWWrapper& transfer) { response->jexCookie = transfer.GetResponseCookie("Jex"); }
void SignUpRequest::ParseErrorResponse(const WWWWrapper& transfer) {
  if (apiErrorCode == ApiError::Signup_ProviderJexUserExistsFormat && transfer.GetStatusHeader() == "203") {
    response = ParseXmlResponse<SignUpResponse>(transfer);
    // Parsing can leave the response null, and OnResponse dereferences it.
    if (response) OnResponse(transfer);
  }
  // Without the header the name becomes empty, and GetSignUpErrorContext then leaves it out.
  suggestedUsername = transfer.GetResponseHeaderValue("SUGGESTEDUSERNAME").value_or("");
}

std::map<std::string, std::string, std::less<>> SignUpRequest::GetSignUpErrorContext() const {
  std::map<std::string, std::string, std::less<>> context;
  if (!suggestedUsername.empty()) context["suggestedName"] = suggestedUsername;
  // The provider's name is itself the key: with "Facebook", the context holds Facebook = "true".
  if (!provider.empty()) context[provider] = "true";
  return context;
}

void SignUpResponse::Fields(XmlFields& f) {
  f.Element("AccessToken", accessToken);
  f.Element("UserUpdateData", userUpdateData);
}
void SignUpResponse::UserUpdateData::Fields(XmlFields& f) {
  f.Element("Country", country);
  f.Element("State", state);
  f.Element("RegistrationIp", registrationIp);
  f.Element("UtcCreated", utcCreated);
}
