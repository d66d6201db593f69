#include "social/referral/FriendsReferralPanel.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "net/transport/ClientSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateFriendsReferralPanel, FriendsReferralPanel, "Friends/FriendsReferralBonusPanel", BaseWidth)

void FriendsReferralBonusPrizeEntry::Init() {
  const int friends = referralThreshold;
  friendsLabel->SetText(ToText(friends) + " " +
                        (friends == 1 ? ZuzuStrings::FriendsFriend() : ZuzuStrings::FriendsFriends()));
  const std::string path = Format("assets/community/images/jex/friends/FriendReferralPackage{0}.png", {friends});
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(path), prizeTexture);
}

void FriendsReferralBonusPrizeEntry::SetAwarded() {
  achievedParent->SetActive(true);
  playTween->Play();
}

void FriendsReferralPanel::Init() {
  static constexpr int firstLevelWithoutCode = 20;
  const Player& player = *PlayerLogic::CurrentPlayer();
  friendCodeLabel->SetText(ToText(player.csUserId));
  referralCodeButton->gameObject->SetActive(player.level < firstLevelWithoutCode);
  for (const auto& entry : entries) entry->Init();
  SetAwards();
}

void FriendsReferralPanel::SetAwards() {
  int reached = 0;
  for (const auto& entry : entries) {
    if (entry->referralThreshold > ClientSession::Instance().friendReferralCount) continue;
    entry->SetAwarded();
    ++reached;
  }
  progressLabel->SetText(Format(StringTable::GetExpandedString("FriendReferral.Num.Bonus"), {reached}));
  progressBar->SetValue(float(reached) / float(entries.size()));
}
