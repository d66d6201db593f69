/*
 * Holds the contents of two notices, one for a reached level and one for a reached tier, and reads
 * them from XML. Each struct names its parts to an `XmlFields`, and the nested structs do the same
 * for theirs. The reward and the offered items sit in optional wrappers, so a notice can exist
 * without them.
 */
#pragma once
#include "engine/data/XmlFields.h"
#include "state/player/BalanceMark.h"

// The player reached a level.
struct NewLevelMessage {
  struct Item {
    std::string id;  // of an equipment definition
    void Fields(XmlFields& f) { f.Attribute("id", id); }
  };
  struct LevelDef {
    std::int32_t id = 0, xpRequired = 0, creditsAwarded = 0, coinsAwarded = 0;
    std::vector<Item> gifts, unlocks, featured, rentals, coingear;
    void Fields(XmlFields& f);
  };
  struct LevelData {
    static constexpr const char* XmlName = "Level";
    LevelDef level;
    void Fields(XmlFields& f) { f.Element("level", level); }
  };

  std::string messageId;
  std::int32_t level = 0;
  std::int32_t experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  std::optional<LevelData> levelData, nextLevelData;
  BalanceMark balance = BalanceMark::Now();  // later balances from the server include the reward
  // Returns a copy, or a blank definition with zero awards and empty lists if there is no level
  // data, so callers needn't check.
  LevelDef Reward() const { return levelData ? levelData->level : LevelDef(); }
  void Fields(XmlFields& f);
};

// The player reached a tier.
struct NewTierMessage {
  struct TierDef {
    std::string id;
    std::vector<NewLevelMessage::Item> unlocks;
    void Fields(XmlFields& f);
  };
  struct TierData {
    static constexpr const char* XmlName = "Tier";
    TierDef tier;
    void Fields(XmlFields& f) { f.Element("tier", tier); }
  };

  std::string messageId, displayName;
  float credits = 0;
  std::optional<TierData> tierData;
  void Fields(XmlFields& f);
};
