#pragma once
#include <string>

struct GiftingRecipient {
  std::string username, userId, imageUrl;
};
