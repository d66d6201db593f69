#pragma once
#include "engine/data/XmlFields.h"

ENUM(PlayerOptInDecisionType, None, DOdovContact, USGAContact)

// A question that a tournament asks before the player enters, and the answer.
struct OptInDecision {
  PlayerOptInDecisionType decisionType = PlayerOptInDecisionType::None;
  std::optional<bool> userDecision;
  void Fields(XmlFields& f);
};
