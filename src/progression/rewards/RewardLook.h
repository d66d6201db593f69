#pragma once
#include <string>

struct ItemInboxAttachment;

// How a reward is shown: one icon, and up to two texts.
struct RewardLook {
  enum class Icon { None, Coin, Credit, Xp, CCPass, SuperPass, CourseBuilder, Item, Pack, Spin, Scratcher };
  enum class Style {
    Earned,     // one phrase, "500 coins"
    Completed,  // the same, but no text for items
    Revealed,   // the amount above the kind, "500" and "Coins"
    Milestone,  // the same, with the names of items and icons for all passes
    Amount      // only the amount
  };

  Icon icon = Icon::None;
  std::string modifier, description;

  static RewardLook Of(const ItemInboxAttachment& reward, Style style);
};
