#pragma once
#include <optional>

#include "engine/data/Enumeration.h"

ENUM(PlayerOptInDecisionType, None, DOdovContact, USGAContact)

// A question that a tournament asks before the player enters, and the answer.
struct OptInDecision {
  PlayerOptInDecisionType decisionType = PlayerOptInDecisionType::None;
  std::optional<bool> userDecision;
};
