#pragma once
#include <string>

struct Item;

// Texts on an item for tiles, cards and receipts.
namespace ItemTexts {
std::string Name(const Item& item);        // for apparel, the name depends on the player's gender
std::string Level(const Item& item);       // "LVL 12"
std::string Lock(const Item& item);        // "From level 12": what the player still needs; may be empty
std::string LoftNumber(const Item& item);  // "56"; empty if the item isn't a club
// Translates a unit or a colour, which the store's server sends in English.
std::string Translate(const std::string& word);
std::string Option(const std::string& key);  // "20 Shots", also for the key "Sparks-20_Shots" of a ball effect
}  // namespace ItemTexts
