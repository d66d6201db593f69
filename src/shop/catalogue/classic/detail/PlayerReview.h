#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct Review;

class PlayerReview final : public TemplateParts {
 public:
  void Init(const Review& shown);

  // Reviews are percent-encoded: newer ones as UTF-8, older ones as Latin-1.
  static std::string DecodeString(std::string_view text);

 private:
  void Destroyed() override;

  Part<Label> playerName{this, "playerName"};
  Part<Label> review{this, "review"};
  Part<Label> reviewDate{this, "reviewDate"};
  Part<TextureWidget> playerProfilePic{this, "playerProfilePic"};
};
