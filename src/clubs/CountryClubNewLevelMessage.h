/*
 * Carries the news of a club's new level: the club's experience figures, plus the attributes of
 * one level and of the next. The message and both nested structs each declare their own Fields, so
 * the XML mapping follows the same nesting as the data.
 */
#pragma once
#include "engine/data/XmlFields.h"

// The player's club reached a level.
struct CountryClubNewLevelMessage {
  struct LevelData {
    struct LevelAttributes {
      // Experience is counted in 64 bits, here as in the message.
      std::int64_t xpRequired = 0;
      std::int32_t id = 0, memberLimit = 0, officerLimit = 0, freeTournaments = 0;
      std::int32_t paidTournaments = 0, personalXpBonusPercent = 0, ccXpBonusPercent = 0;
      std::int32_t tier1EquipmentEnabledLevelsBefore = 0, tier2EquipmentEnabledLevelsBefore = 0;
      std::int32_t tier3EquipmentEnabledLevelsBefore = 0, tier4EquipmentEnabledLevelsBefore = 0;
      bool editTournamentTeesEnabled = false, ccMembersOnlyItemsEnabled = false, freeRuvizuDid = false;
      bool freeDoraVez = false;
      void Fields(XmlFields& f);
    };

    LevelAttributes level;
    void Fields(XmlFields& f);
  };

  std::string messageId;
  std::int32_t level = 0;
  std::int64_t experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  LevelData levelData, nextLevelData;
  void Fields(XmlFields& f);
};
