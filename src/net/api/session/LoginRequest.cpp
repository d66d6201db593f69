/*
 * Writes the login parameters and reads the reply from two places. The body fills LoginResponse
 * and its nested LoginStatus through Fields, while the session cookie comes from the transfer
 * itself in OnResponse.
 */
#include "net/api/session/LoginRequest.h"

#include "net/transport/RequestHelper.h"
#include "net/transport/WWWWrapper.h"
#include "net/transport/game/RequestParameters.h"

void LoginRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CNS", connectionString);
  parameters.Add("Username", username);
  parameters.Add("Password", password);
  parameters.Add("Country", country);
  // The platform goes through an encoding made for login, not the EncodePlatformId that other
  // requests use.
  parameters.Add("PlatformID", RequestHelper::EncodePlatformIdLogIn(platformId));
}

// The cookie is no part of the XML, so LoginResponse::Fields can't fill it.
void LoginRequest::OnResponse(const WWWWrapper& transfer) { response->jexCookie = transfer.GetResponseCookie("Jex"); }

void LoginResponse::Fields(XmlFields& f) {
  BaseRouterResponse::Fields(f);
  f.Element("Status", status);
}

void LoginStatus::Fields(XmlFields& f) {
  // The counters, names and settings are all attributes of the one Status element.
  f.Attribute("NumAS", numAS);
  f.Attribute("NumBud", numBuddies);
  f.Attribute("NumBudOn", numBuddiesOnline);
  f.Attribute("NumInv", numInv);
  f.Attribute("NumOnline", numOnline);
  f.Attribute("NumPlaying", numPlaying);
  f.Attribute("CName", cname);
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  f.Attribute("Culture", culture);
  f.Attribute("Visibility", visibility);
  f.Attribute("Channel", channel);
  f.Attribute("Code", code);
  f.Attribute("Skill", skill);
  f.Attribute("Lobby", lobby);
  f.Attribute("IsAdmin", isAdmin);
  f.Attribute("Utc", utc);
}
