#include "social/invitations/InvitesCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "play/hud/WithdrawQuestion.h"
#include "social/Availability.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitePanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine InvitesCommand::RunInternal() {
  InvitationManager::onInviteEvents->Add(this, &InvitesCommand::OnInvitation);
  invitePanel = OwnPanel(this, CreateInvitePanel());
  invitePanel->OnVisibleStatusChange.Add(this, [this](bool isVisible) { StartRoutine(SetVisibility(isVisible)); });
  invitePanel->OnInviteExpired.Add(this, &InvitesCommand::OnInviteExpired);
  invitePanel->Init();
  if (invitation && !InvitationManager::GetInvitation(invitation->actorSessionId)) {
    invitePanel->ShowGameUnavailable(*invitation);
  }

  for (;;) {
    clicks = invitePanel->CreateClickListener();
    const auto clicked = co_await clicks->NextOrBack();
    clicks->DetachAll();
    if (clicked == invitePanel->backButton->gameObject || clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      co_return;
    }
    // `OnInvitation` fakes a click without a card, so that the loop also listens to the new card.
    const Ref<InviteEntry> card(clicked && !clicked->IsMarked() ? clicked->FindInParents<InviteEntry>() : nullptr);
    if (card && co_await HandleCardClick(card, clicked)) co_return;
  }
}

RoutineOf<bool> InvitesCommand::HandleCardClick(Ref<InviteEntry> card, Ref<GameObject> clicked) {
  const bool isInGame = GameLogic::HasGameSession() && !GameLogic::Game().isComplete;
  if (clicked == card->acceptConfirmationButton->gameObject) {
    Accept(*card);
  } else if (clicked == card->declineConfirmationButton->gameObject) {
    co_await Decline(card);
    co_return invitePanel->GetInviteCount() == 0;
  } else if (invitePanel->IsShowingConfirmationPage()) {
    invitePanel->Refresh();
  } else if (clicked == card->declineButton->gameObject) {
    card->TurnTo(InviteEntry::Side::Decline);
  } else if (isInGame) {
    card->AskToLeave(WithdrawQuestion::OfActiveGame().body);
  } else {
    Accept(*card);
  }
  co_return substate == EndState::PlayGame;
}

void InvitesCommand::Accept(const InviteEntry& card) {
  *InvitationManager::activeInvitation = invitation = card.invitation;
  substate = EndState::PlayGame;
}

// The card is removed even if the request fails, since the player has answered.
Routine InvitesCommand::Decline(Ref<InviteEntry> card) {
  substate = EndState::NoGame;
  invitation = card->invitation;
  declineReason = card->DeclineReason();
  const std::string actorSessionId = invitation->actorSessionId;
  co_await InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(this), actorSessionId, declineReason);
  InvitationManager::RemoveInvitation(actorSessionId);
  invitePanel->RemoveInviteEntry(actorSessionId);
  invitePanel->Refresh();
  invitation = nullptr;
  substate = EndState::None;
}

// The switch is disabled until the server replies, and then shows the actual state.
Routine InvitesCommand::SetVisibility(bool isVisible) {
  invitePanel->visibleToFriendsToggle->SetEnabled(false);
  if (co_await Availability::Send(Ref<BaseCommand>(this), isVisible)) {
    // Otherwise the options screen would send the old value when it closes.
    OptionsLogic::Options().onlineAvailability.Set(isVisible);
  }
  invitePanel->visibleToFriendsToggle->SetEnabled(true);
  invitePanel->ShowAvailability();
}

void InvitesCommand::OnInvitation(const std::shared_ptr<Invitation>& announced) {
  if (announced->type == Invitation::Type::Canceled) {
    if (!invitePanel->RemoveInviteEntry(announced->actorSessionId)) return;  // the invitation wasn't shown
    invitePanel->ShowGameUnavailable(*announced);
    invitePanel->Refresh();
  } else if (announced->type == Invitation::Type::Invite_Client && announced->playerData) {
    invitePanel->AddInviteEntry(announced);
    clicks->FakeClick(invitePanel->gameObject);
  }
}

void InvitesCommand::OnInviteExpired() {
  if (invitePanel->GetInviteCount() == 0) clicks->FakeClick(invitePanel->backButton->gameObject);
}
