/*
 * Fills the events of the stake negotiation from XML and builds their breadcrumbs, with the base
 * class handling its part first in both directions.
 */
#include "net/events/StakeEvents.h"

#include "engine/data/Format.h"

void WelcomeEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("CreditsNeededToPlay", creditsNeededToPlay);
  f.Attribute("SkinValuePerHole", skinValuePerHole);
  f.Attribute("JexFee", jexFee);
  f.Attribute("TotalSkinsChallengeAmount", totalSkinsChallengeAmount);
}

// Reports only the game, although the amounts are read as well.
std::string WelcomeEvent::ToBreadcrumb() const { return BaseEvent::ToBreadcrumb() + Format(" gameid={0}", {gameId}); }

void ProposeEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Stake", stake);
}

std::string ProposeEvent::ToBreadcrumb() const { return BaseEvent::ToBreadcrumb() + Format(" stake={0}", {stake}); }

// The stake is read along with the answer, so the handler sees which amount was accepted or
// refused without looking up the proposal.
void ProposeResponseEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Stake", stake);
  f.Attribute("Accepted", accepted);
}

std::string ProposeResponseEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" stake={0}, accepted={1}", {stake, accepted});
}

void SkinsChallengeAcceptedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("CreditsNeededToPlay", creditsNeededToPlay);
}

// The labels are free text for the log: "creditsNeeded" here is the attribute CreditsNeededToPlay
// above, and changing a label does not affect the reading.
std::string SkinsChallengeAcceptedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userid={0}, creditsNeeded={1}", {userId, creditsNeededToPlay});
}
