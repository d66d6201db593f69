/*
 * Signs a player in with a name and password and holds what comes back. A caller creates the
 * request, fills in the public fields and sends it; the reply then offers the player's status and
 * a cookie.
 */
#pragma once
#include "core/util/PlatformId.h"
#include "net/transport/game/GameServerRequest.h"

// The player as the server sees them when they sign in.
struct LoginStatus {
  std::string userId, username, cname, culture, lobby;
  std::int32_t numAS = 0, numBuddies = 0, numBuddiesOnline = 0, numInv = 0, numOnline = 0, numPlaying = 0;
  std::int32_t visibility = 0, channel = 0, code = 0, skill = 0, isAdmin = 0;
  std::int64_t utc = 0;
  void Fields(XmlFields& f);
};

struct LoginResponse : BaseRouterResponse {
  LoginStatus status;
  std::optional<std::string> jexCookie;  // signs in again without a password
  void Fields(XmlFields& f);
};

class LoginRequest final : public GameServerRequest<LoginResponse> {
 public:
  static constexpr const char *defaultConnectionString = "tpj9://b=cuc;i=Pqrg-PW", *defaultCountry = "de-DE";

  // Both start empty and have no default, so the caller sets them before sending.
  std::string username, password;
  std::string connectionString = defaultConnectionString, country = defaultCountry;
  PlatformId platformId = PlatformId::Google;

  // Login goes to the product router rather than the default endpoint, and is marked secure
  // because it carries the password.
  LoginRequest() : GameServerRequest("Login", Endpoint::ProductRouter) { isSecure = true; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
  void OnResponse(const WWWWrapper& transfer) override;
};
