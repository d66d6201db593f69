#pragma once
#include "engine/data/XmlFields.h"

// What players get for bringing friends into the game: "InvitationAwards.xml".
struct InvitationAwardsConfig {
  static constexpr const char* XmlName = "InvitationAwards";

  enum class AwardTo { Player, Friend };  // who invited, or who was invited
  struct Award {
    std::string id;
    std::int32_t referralCount = 0;  // friends who have joined
    AwardTo grantTo = AwardTo::Player;
    std::string type;
    std::int32_t minLevel = 0, maxLevel = 0;  // the receiver's level, inclusive
    std::string code;
    std::int32_t quantity = 0;
    std::string description;
    void Fields(XmlFields& f);
  };
  std::vector<Award> awards;
  void Fields(XmlFields& f);
  static InvitationAwardsConfig& Instance();
};
