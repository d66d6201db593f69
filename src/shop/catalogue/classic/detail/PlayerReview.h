#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct Review;

// What one player has written about an item.
class PlayerReview final : public TemplateParts {
 public:
  void Init(const Review& shown);

  // Reviews are escaped as in an address: newer ones by the bytes of UTF-8, older ones by the codes of Latin-1.
  static std::string DecodeString(std::string_view text);

 private:
  void Destroyed() override;

  Part<Label> playerName{this, "playerName"};
  Part<Label> review{this, "review"};
  Part<Label> reviewDate{this, "reviewDate"};
  Part<TextureWidget> playerProfilePic{this, "playerProfilePic"};
};
