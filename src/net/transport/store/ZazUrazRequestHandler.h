#pragma once
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/CookieJar.h"
#include "net/transport/store/ZazUrazRequest.h"

// Sends requests to the store API. Fetches the player's bearer token when the server first asks for one, and again
// after the token has expired.
class ZazUrazRequestHandler final : public Component {
 public:
  static void Init();
  static ZazUrazRequestHandler& Instance() { return **instance; }

  CookieJar cookies;
  void SetAuthToken(std::optional<std::string> token) { authToken = std::move(token); }
  void UpdateUserAgentStaticHeader();

  Routine Execute(Ref<ZazUrazRequest> request);

  // Returns the answer to a captcha token, or nothing if the text isn't such a token.
  static std::optional<std::string> ProcessCaptchaToken(const std::string& captchaToken,
                                                        const std::string& deviceId = {});
  // The password of an account that is bound to a device. Absent when either text is blank.
  static std::optional<std::string> DevicePassword(const std::string& deviceId, const std::string& username);
  static int WeekOfYear();  // ISO 8601, of the UTC date

 private:
  enum class ReAuthentication { Allowed, Done };
  void Created() override { UpdateUserAgentStaticHeader(); }
  Routine SendOnce(Ref<ZazUrazRequest> request, ReAuthentication reAuthentication);
  std::string GetUrl(const ZazUrazRequest& request, bool hasBody) const;
  WebHeaders GetHeaders(const ZazUrazRequest& request) const;
  bool SendsToken(const ZazUrazRequest& request) const;

  WebHeaders staticHeaders{{"Accept", "text/xml"}};
  std::optional<std::string> authToken;

  static inline ProcessWide<Weak<ZazUrazRequestHandler>> instance;
};
