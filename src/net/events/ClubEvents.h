/*
 * Declares the records for club-related events that EventFactory creates by event code. Handlers
 * get them as BaseEvent and ask for the class with As. Records with data of their own override
 * Fields to read it from XML.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"
#include "events/TurfWarData.h"
#include "net/events/BaseEvent.h"
#include "net/records/Reward.h"

// A contest of the player's club is over.
struct BattleClosedEvent : BaseEvent {
  // The battle id is a number here but text in ClubClashEvent, so the two can't be compared
  // directly.
  std::int32_t countryClubBattleId = 0, win = 0, playerScore = 0, passWon = 0, passCount = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// A contest between clubs has begun.
struct ClubClashEvent : BaseEvent {
  std::string countryClubBattleId, countryClub1Name;
  std::int32_t countryClub1Level = 0;
  std::string countryClub1LogoImageUrl, countryClub2Name;
  std::int32_t countryClub2Level = 0;
  std::string countryClub2LogoImageUrl;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Adds no data; its own type lets As tell it from other events.
struct ClashEventClosedEvent : BaseEvent {};

struct TurfWarEvent : BaseEvent {
  TurfWarData data;
  void Fields(XmlFields& f) override;
};

struct TurfWarEndEvent : BaseEvent {
  // Keep 64 bits when passing coin amounts on, since a signed 32-bit number ends at 2,147,483,647.
  std::int64_t countryClubCoinsWon = 0, opponentCountryClubCoinsWon = 0, coinWon = 0, coinBonus = 0;
  std::int32_t countryClubXpEarned = 0, countryClubRating = 0, opponentCountryClubRating = 0;
  std::string opponentCountryClubName, opponentCountryClubLogo, matchState;
  void Fields(XmlFields& f) override;
};

struct ShootoutPlayerAssignedEvent : BaseEvent {};

struct WinnersCircleShotEvent : BaseEvent {
  std::int32_t targetId = 0, totalShots = 0;
  DateTime utcServerTime;
  std::vector<Reward> rewards;
  void Fields(XmlFields& f) override;
};

struct CCGoalsUpdateEvent : BaseEvent {
  std::string goalId, goalInstanceId;
  std::int32_t progress = 0, requiredProgress = 0, points = 0;
  void Fields(XmlFields& f) override;
};

struct CountryClubMilestoneUpdateEvent : BaseEvent {
  Guid milestoneId;
  std::int32_t gems = 0, minLevel = 0;
  void Fields(XmlFields& f) override;
};
