/*
 * Holds the bonus, texts, places and period of one promotion, with zero for the amounts that
 * aren't set.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/Color.h"

// A promotion that adds coins or credits to those that a player buys.
struct ActiveDepositPromoData {
  NESTED_ENUM(Location, Unknown, MainMenu, PurchasePages, Zazuraz)

  std::int32_t additionalCoins = 0, additionalCredits = 0, minDepositRequirements = 0;
  std::string displayBannerText, displayMainMenuText, displayPurchasePageText, imageFolder;
  std::int32_t cardColor = 0;
  std::vector<Location> displayLocations;
  DateTime utcStart, utcEnd;

  bool IsDisplayedOnLocation(Location location) const;
  std::string GenerateLocationString() const;  // "MainMenu|Zazuraz"
  // The cast keeps the bits of a negative value: -1 becomes 0xFFFFFFFF.
  Color GetColor() const { return Color::FromRgb(std::uint32_t(cardColor)); }
  void Fields(XmlFields& f);
  // Compares the places in order, so the same places in another order count as different.
  bool operator==(const ActiveDepositPromoData&) const = default;
};
