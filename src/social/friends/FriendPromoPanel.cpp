/*
 * Loads the panel's three pictures from the media server and starts its tween.
 */
#include "social/friends/FriendPromoPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"

PANEL(CreateFriendPromoPanel, FriendPromoPanel, "FriendPromoPanel", BaseWidth)

void FriendPromoPanel::Init() {
  const auto load = [this](int number, GUIStreamedTexture* target) {
    // The zero is part of the pattern, so 2 gives "friend_promo_pic_02.png"; this suits single
    // digits only.
    const std::string path = Format("assets/community/images/jex/friends/friend_promo_pic_0{0}.png", {number});
    ImageLoader::Load(this, MediaProvider::GetMediaUrl(path), target);
  };
  load(2, inviteTexture);
  load(1, playTexture);
  load(3, giftsTexture);
  playTween->group = 1;
  playTween->Play();
}
