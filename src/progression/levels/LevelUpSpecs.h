#pragma once
#include <string>
#include <vector>

struct EquipmentDef;
struct Item;
struct Player;

// How an offered item compares with the one of its class that the player has equipped.
struct LevelUpSpecs {
  enum class Kind { None, Club, Putter, Ball };
  enum class Verdict { Better, Worse, Same, BothUnlimited };
  struct Attribute {
    std::string text;  // "+1.5"
    Verdict verdict = Verdict::Same;
    bool operator==(const Attribute&) const = default;
  };

  Kind kind = Kind::None;
  // Of a club: distance, precision, forgiveness, spin, meter speed. Of a putter: precision, forgiveness, balance, meter
  // speed. Of a ball: distance, spin, durability, feel.
  std::vector<Attribute> attributes{};

  // If the player has no such item equipped, the offered item's own values are returned.
  static LevelUpSpecs Compare(const EquipmentDef* definition, const Item& item, const Player& player);
};
