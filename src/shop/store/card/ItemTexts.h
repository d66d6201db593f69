#pragma once
#include <string>

struct Item;

// What tiles, cards and receipts all say of an item.
namespace ItemTexts {
std::string Name(const Item& item);        // a piece of apparel is called as it is for the player's figure
std::string Level(const Item& item);       // "LVL 12"
std::string Lock(const Item& item);        // "From level 12": all that the player lacks for it; empty when nothing
std::string LoftNumber(const Item& item);  // "56"; empty for what is no club
// The store's server names units and colours in English, and options by them.
std::string Translate(const std::string& word);
std::string Option(const std::string& key);  // "20 Shots"; that of a ball's effect is "Sparks-20_Shots"
}  // namespace ItemTexts
