#pragma once
#include "net/records/SponsorPackData.h"

// A reward from an event, a goal or a message.
struct Reward {
  NESTED_ENUM(Type, Invalid, AddCredits, AddCoins, AddSpins, AddScratchers, AddItem, AddSubscription, AddGear,
              AddGearLevel, AddApparelPack, AddMysteryBox)

  Type type = Type::Invalid;
  std::string code;  // of the item or gear
  std::int32_t quantity = 0;
  std::vector<SponsorPackData> gearPacks;

  std::string GetDisplayName() const;  // localised; empty for rewards without a name
  void Fields(XmlFields& f);
};
