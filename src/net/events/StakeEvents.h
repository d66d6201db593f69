/*
 * Declares the messages with which players agree on a stake: a welcome with the amounts, a
 * proposal, the answer to it and the acceptance of a skins challenge. Amounts are whole 32-bit
 * numbers that start at 0.
 */
#pragma once
#include "net/events/BaseEvent.h"

// Events that settle the stake of a game before it begins

struct WelcomeEvent : BaseEvent {
  std::string gameId;
  std::int32_t creditsNeededToPlay = 0, skinValuePerHole = 0;
  std::int32_t jexFee = 0;  // taken by the house
  std::int32_t totalSkinsChallengeAmount = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct ProposeEvent : BaseEvent {
  std::int32_t stake = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct ProposeResponseEvent : BaseEvent {
  std::int32_t stake = 0;
  // False until read, so an unfilled answer never looks like consent.
  bool accepted = false;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct SkinsChallengeAcceptedEvent : BaseEvent {
  std::string userId;
  std::int32_t creditsNeededToPlay = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
