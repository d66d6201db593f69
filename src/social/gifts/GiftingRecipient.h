#pragma once
#include <string>

// Who gets a gift.
struct GiftingRecipient {
  std::string username, userId, imageUrl;
};
