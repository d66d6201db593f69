#include "social/invitations/InviteEntry.h"

#include "core/strings/StringTable.h"
#include "core/terms/GameType.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "play/world/CourseConfig.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

void InviteEntry::Init(std::shared_ptr<Invitation> shown) {
  invitation = std::move(shown);
  ShowInviter(*invitation->playerData);
  velMoraModel->SetActive(invitation->IsVelmoraInvite());
  regularGameMode->SetActive(!invitation->IsVelmoraInvite());
  if (!invitation->IsVelmoraInvite()) ShowGame();
  for (const auto& reason : reasons) reason->onChange.Add(this, &InviteEntry::OnReasonChange);
  SetTimerCountDown();
}

void InviteEntry::ShowInviter(const FriendData& inviter) {
  const std::string name = ToUpper(inviter.username);
  playerCard->Show({.userId = inviter.userId,
                    .name = name,
                    .tier = PlayerLogic::TierOrHallOfFame(inviter.tier, inviter.hallOfFame),
                    .level = inviter.experienceLevel,
                    .average = PlayerCard::AverageText(inviter.averageScore),
                    .countryCode = inviter.countryCode});
  declinePlayerNameLabel->SetText(name);
  for (GameObject* button : {acceptButton->gameObject, declineButton->gameObject}) button->name += "|" + inviter.userId;
  for (GameObject* button : {acceptConfirmationButton->gameObject, declineConfirmationButton->gameObject}) {
    button->name = inviter.userId + "|" + button->name;
  }
}

void InviteEntry::ShowGame() {
  const std::string holes = invitation->Value("NumOfHoles");
  std::int32_t type = 0;
  ReadText(invitation->Value("Type"), type);
  gameTypeDetailsLabel->SetText(StringTable::GetExpandedString("Invite." + NameOf(GameType(type))) + " - " +
                                GameLogic::HolesText(holes));

  const auto* course = CourseConfig::Instance().FindByCourseId(invitation->Value("CourseId"));
  gameTypeLabel->SetText(course ? course->shortName : StringTable::GetString("RandomCourse"));
  const std::string picture = !course                      ? "courses/random_course.png"
                              : course->courseLogo.empty() ? course->courseImage + ".png"
                                                           : course->courseLogo;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(picture), courseTexture);
}

void InviteEntry::AttachButtons(ClickListener& clicks) const {
  for (const auto* button : {&acceptButton, &declineButton, &acceptConfirmationButton, &declineConfirmationButton}) {
    clicks.Attach(static_cast<Button*>(*button));
  }
  for (Button* back : confirmationBackButtons) clicks.Attach(back);
}

void InviteEntry::TurnTo(Side to) {
  if (std::exchange(side, to) == to) return;
  cardFront->SetActive(side == Side::Front);
  cardAccept->SetActive(side == Side::Accept);
  cardDecline->SetActive(side == Side::Decline);
  PlayTweenHelper::PlayTweenGroup(playTween, showCardSideTween, true);
}

void InviteEntry::AskToLeave(const std::string& price) {
  leavingLabel->SetText(price);
  TurnTo(Side::Accept);
}

// The reasons don't use a toggle group, because the group would span all cards.
void InviteEntry::OnReasonChange(Toggle* changed) {
  for (Toggle* reason : reasons) {
    if (reason != changed) reason->Set(false, Toggle::Notify::No);
  }
}

std::string InviteEntry::DeclineReason() const {
  const auto chosen = std::ranges::find_if(reasons, [](const auto& reason) { return reason->Value(); });
  return chosen == reasons.end() ? "" : (*chosen)->gameObject->name;
}

// Expires a second late, so that the card shows 0:00 for a moment.
void InviteEntry::SetTimerCountDown() {
  if (!invitation) return;
  const TimeSpan left = invitation->timeStamp + TimeSpan::FromSeconds(Invitation::secondsOpen) - SteadyNow();
  expiresLabel->SetText(DateTimeHelper::MinutesAndSeconds(left));
  if (left.TotalSeconds() <= -1) OnInviteExpired.Raise(this);
}
