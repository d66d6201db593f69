/*
 * Settles what a match costs, by one of two exchanges between host and guests. In the first,
 * Propose stores room.proposal and an accepted answer turns it into room.stakes. In the second,
 * SetSkinValuePerHole fills room.stakes at once, and AcceptSkinsChallenge only records that the
 * guest agrees. OfferStakes serves both and picks its event from whichever of these fields is set.
 * Credits are only compared with balances here, not taken.
 */
#include "rooms/Stakes.h"

#include <algorithm>

#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Tidings.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

// Reads the digits after the underscore, so "front_9" gives 9. A setting without an underscore,
// even an empty one, counts as 9 holes.
int HolesOf(const Room& room) {
  const std::string holes = room.Setting("NumOfHoles");  // "front_9"
  const auto number = holes.find('_');
  return number == holes.npos ? 9 : std::atoi(holes.c_str() + number + 1);
}

// The fee that the server keeps, as defined by "GetChallengeValues".
int FeeFor(const World& world, const Room& room, int credits) {
  const auto document = LoadPrepared(world, nullptr, "game/GetChallengeValues");
  // Without the document, terms is a null node whose attributes read as 0, so the fee comes out as
  // 0 instead of failing.
  const auto terms = document ? document->first_child() : pugi::xml_node();
  if (room.Type() == kSkins) {
    constexpr std::pair<int, const char*> kBands[] = {{49, "SkinsChallengeFee10Through49"},
                                                      {99, "SkinsChallengeFee50Through99"},
                                                      {200, "SkinsChallengeFee100Through200"},
                                                      {400, "SkinsChallengeFee201Through400"}};
    // Each number is the upper end of its band: 49 takes the first fee, 50 the second. Amounts
    // below 10 fall into the first band too, and above 400 there is no fee.
    const auto band = std::ranges::find_if(kBands, [&](const auto& one) { return credits <= one.first; });
    return band == std::end(kBands) ? 0 : terms.attribute(band->second).as_int();
  }
  const int rate = terms.attribute("ChallengeRateTaken").as_int();
  const int least = terms.attribute("ChallengeMinAmountTaken").as_int();
  // The rate is a divisor: with a rate of 10, 250 credits give 25 before the limits apply. The
  // inner max keeps the upper limit from dropping below the lower one, which std::clamp doesn't
  // allow.
  return std::clamp(rate ? credits / rate : 0, least,
                    std::max(least, terms.attribute("ChallengeMaxAmountTaken").as_int()));
}

void CheckCredits(const GameCall& call, int credits) {
  if (credits < 0) throw Violation("Credits " + std::to_string(credits));
  if (!CanPay(*call.player, credits)) throw GameError{kTooFewCredits, "the player can't pay"};
}

Place PlaceOfHost(GameCall& call) {
  const Place place = PlaceOf(call);
  if (place.room.Host() != &place.actor) throw GameError{kNotFound, "the host names the stakes"};
  return place;
}

void TellHost(Room& room, const pugi::xml_document& event) {
  if (const Actor* host = room.Host()) Tell(*host->player, event);
}

void Answer(GameCall& call, bool isAccepted) {
  const auto [room, actor] = PlaceOf(call);
  const int credits = Number(call, "Credits");
  if (isAccepted) CheckCredits(call, credits);
  actor.agrees = isAccepted;
  auto event = MakeEvent(kAnswer, kOwnActor);
  Set(event.first_child(), "Stake", credits);
  Set(event.first_child(), "Accepted", isAccepted ? 1 : 0);
  TellHost(room, event);
  // Stakes are set only if the accepted amount is the one proposed, and the proposal ends with
  // either answer. The fee is taken from both shares: a price of 100 with a fee of 20 makes a
  // purse of 160. Assigning the whole struct also resets an earlier skin value.
  if (isAccepted && credits == room.proposal) {
    room.stakes = {.price = credits, .purse = 2 * (credits - FeeFor(call.world, room, credits))};
  }
  room.proposal = 0;
}

}  // namespace

bool CanPay(const Player& player, int credits) {
  return player.IsBot() || player.profile.first_child().attribute("Credits").as_int() >= credits;
}

void Welcome(const Room& room, Actor& actor) {
  auto event = MakeEvent(kWelcome, kOwnActor);
  Set(event.first_child(), "GameId", room.gameId);
  Tell(*actor.player, event);
  actor.isWelcome = true;
}

void OfferStakes(const Room& room, Actor& guest) {
  if (Find(guest.properties, kReadyToPay).empty()) return;
  if (room.proposal) {
    auto event = MakeEvent(kProposal, kOwnActor);
    Set(event.first_child(), "Stake", room.proposal);
    Tell(*guest.player, event);
  }
  if (!room.stakes.skinValue) return;
  // The stakes don't hold the fee, so it is what the price leaves after all holes: a price of 185
  // at 20 for each of 9 holes gives 180 and a fee of 5. This relies on the sum made in
  // SetSkinValuePerHole.
  const int total = room.stakes.skinValue * HolesOf(room);
  auto event = MakeEvent(kWelcome, kOwnActor);
  auto offer = event.first_child();
  Set(offer, "GameId", room.gameId);
  Set(offer, "SkinValuePerHole", room.stakes.skinValue);
  Set(offer, "JexFee", room.stakes.price - total);
  Set(offer, "TotalSkinsChallengeAmount", total);
  Set(offer, "CreditsNeededToPlay", room.stakes.price);
  Tell(*guest.player, event);
}

// For two players. Guests get the proposal once their lobby is ready.
void Propose(GameCall& call, pugi::xml_node) {
  const auto [room, actor] = PlaceOfHost(call);
  // Checked before it is stored, so a refused amount leaves an earlier proposal in place.
  CheckCredits(call, Number(call, "Credits"));
  room.proposal = Number(call, "Credits");
  for (Actor& guest : room.actors) {
    if (guest.player && guest.number != actor.number && guest.state == ActorState::Active) OfferStakes(room, guest);
  }
}

void AcceptProposal(GameCall& call, pugi::xml_node) { Answer(call, true); }
void DeclineProposal(GameCall& call, pugi::xml_node) { Answer(call, false); }

void SetSkinValuePerHole(GameCall& call, pugi::xml_node) {
  const auto [room, actor] = PlaceOfHost(call);
  const int value = Number(call, "Credits");
  const auto terms = LoadPrepared(call.world, nullptr, "game/GetChallengeValues").value();
  const auto limit = [&](const char* name) { return terms.first_child().attribute(name).as_int(); };
  if (value < limit("SkinsChallengeMinAmountPerHole") || value > limit("SkinsChallengeMaxAmountPerHole")) {
    throw Violation("Credits " + call.Parameter("Credits"));
  }
  // The fee depends on the value of a single hole, not on the total.
  const int price = value * HolesOf(room) + FeeFor(call.world, room, value);
  CheckCredits(call, price);
  room.stakes = {.price = price, .skinValue = value};
  for (Actor& guest : room.actors) {
    if (guest.player && guest.number != actor.number) OfferStakes(room, guest);
  }
}

void AcceptSkinsChallenge(GameCall& call, pugi::xml_node) {
  const auto [room, actor] = PlaceOf(call);
  // The price checked is the room's own; the amount in the request is merely passed on to the
  // host.
  CheckCredits(call, room.stakes.price);
  actor.agrees = true;
  auto event = MakeEvent(kSkinsAccepted, kOwnActor);
  Set(event.first_child(), "UserId", call.player->userId);
  Set(event.first_child(), "CreditsNeededToPlay", call.Parameter("CreditsNeededToPlay"));
  TellHost(room, event);
}

}  // namespace localserver
