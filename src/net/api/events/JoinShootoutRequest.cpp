/*
 * Sends the shootout and section to join, and turns the balances in the reply from text into
 * numbers.
 */
#include "net/api/events/JoinShootoutRequest.h"

#include "net/transport/game/RequestParameters.h"

void JoinShootoutRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ShootoutId", shootoutId);
  parameters.Add("ShootoutSectionId", sectionId);
}

void JoinShootoutResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Coins", coins);
  f.Attribute("Credits", credits);
}

// "250" gives 250; text that can't be read gives -1.
template <class T>
static T BalanceOf(const std::string& text) {
  T balance = -1;
  return ReadText(text, balance) ? balance : -1;
}
// Reads through response without a check, so call it only once the reply is there.
std::int64_t JoinShootoutRequest::Coins() const { return BalanceOf<std::int64_t>(response->coins); }
std::int32_t JoinShootoutRequest::Credits() const { return BalanceOf<std::int32_t>(response->credits); }
