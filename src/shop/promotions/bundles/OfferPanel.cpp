/*
 * Formats an offer's remaining time with the days folded into the hours: 2 days and 3 hours give
 * 51.
 */
#include "shop/promotions/bundles/OfferPanel.h"

#include "core/strings/StringTable.h"

std::string OfferPanel::ExpiryText(TimeSpan left) const {
  return StringTable::GetFormattedString("PromoExpiration", ToText(left.Days() * 24 + left.Hours(), "D2"),
                                         ToText(left.Minutes(), "D2"), ToText(left.Seconds(), "D2"));
}
