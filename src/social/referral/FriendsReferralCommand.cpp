#include "social/referral/FriendsReferralCommand.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "net/api/progression/AwardReferralBonusesRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "services/EventLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "social/referral/FriendsReferralCodePanel.h"
#include "social/referral/FriendsReferralPanel.h"
#include "social/sharing/SocialLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Routine FriendsReferralCommand::Open() {
  const auto panel = OwnPage(CreateFriendsReferralPanel());
  panel->Init();
  const auto shareBy = [this](Button* button, const char* targetApp) {
    button->onClick.Add(this, [targetApp](GameObject*) { ShareCode(targetApp); });
  };
  shareBy(panel->facebookButton, "com.facebook.orca");
  shareBy(panel->smsButton, "com.whatsapp");
  shareBy(panel->contactsButton, "com.google.android.apps.messaging");
  shareBy(panel->shareButton, "");

  const auto clicks = ListenTo(panel->referralCodeButton);
  for (;;) {
    clicks->PopAll();
    co_await clicks;
    if (co_await RunCodePanel()) co_await Equip();
  }
}

void FriendsReferralCommand::ShareCode(const std::string& targetApp) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  const std::string text =
      Format(StringTable::GetExpandedString("FriendReferral.ShareMessage"), {player.csUserId, player.username});
  SocialLogic::Share(text, {}, {}, targetApp);
  EventLogic::LogFriendReferral();
}

RoutineOf<bool> FriendsReferralCommand::RunCodePanel() {
  const auto panel = OwnPanel(this, CreateFriendsReferralCodePanel());
  panel->Init();
  const auto clicks = ListenTo(panel->submitCodeButton, panel->equipNowButton, panel->closeButton);
  panel->codeInput->onSubmit.Add(&*clicks, [listener = &*clicks, submit = &*panel->submitCodeButton](TextInput*) {
    listener->FakeClick(submit->gameObject);
  });
  for (;;) {
    clicks->PopAll();
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked != panel->submitCodeButton->gameObject) {
      const bool wantsToEquip = clicked == panel->equipNowButton->gameObject;
      panel->Destroy();
      co_return wantsToEquip;
    }
    co_await Redeem(panel);
  }
}

Routine FriendsReferralCommand::Redeem(Ref<FriendsReferralCodePanel> panel) {
  const std::string code = panel->codeInput->Value();
  if (code.empty()) co_return;
  const auto request = New<AwardReferralBonusesRequest>(code);
  const SendOptions options{.message = StringTable::GetString("webrequest.redeemAchievement"),
                            .shouldShowFailure = std::not_fn(IsRefused)};  // the panel shows refusals
  if (co_await Send(this, request, options)) {
    panel->SetSuccessful();
  } else if (IsRefused(*request)) {
    panel->ShowError();
  }
}

Routine FriendsReferralCommand::Equip() {
  const Covered below = CoverScreen();
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this, EquipmentOption::OptionType::Ball));
}
