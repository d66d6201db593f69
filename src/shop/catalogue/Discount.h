/*
 * Turns the seconds that a discount has left into a fixed end time.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// A lower price for some time.
struct Discount {
  NESTED_ENUM(DiscountType, PostRentalDiscount, PercentageRate)
  NESTED_ENUM(ActivationEvent, None, PostRentalDiscount)

  std::string id, name;
  std::int32_t amount = 0;
  DiscountType discountType = DiscountType::PostRentalDiscount;
  ActivationEvent activationEvent = ActivationEvent::None;
  std::optional<double> secondsRemaining;
  DateTime received = DateTime::UtcNow();

  // 600 seconds received at 12:00 give 12:10. Without a number of seconds, the end is the time of
  // receipt.
  DateTime RefreshTime() const { return received + TimeSpan::FromSeconds(secondsRemaining.value_or(0)); }

  void Fields(XmlFields& f);
};
