#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "social/Message.h"
#include "social/PlayerCard.h"

struct GetMiniProfileResponse;
struct Item;

// The card of a gift's notice: the giver, and what they gave.
class OtherMessageEntry final : public TemplateParts {
 public:
  void Init(const OtherMessage& notice, const GetMiniProfileResponse& giver, const Item& item);
  Routine PlayExit();

  OtherMessage message;
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> giftButton{this, "giftButton"};

 private:
  Part<PlayerCard> playerCard{this, "playerCard"};
  Part<Label> itemNameLabel{this, "itemNameLabel"};
  Part<GUIStreamedTexture> logoTexture{this, "logoTexture"};
  Part<PlayTween> playTween{this, "playTween"};
};
