/*
 * Chooses the menu's entries and slides them in. Init sets the entries before it starts the tween:
 * first by the rules of the game, then by friend requests and invitations, and last for putting
 * practice. Friend requests are counted once, while the invitations are counted again on each call
 * of OnInvitation.
 */
#include "play/hud/menu/InGameMenuPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "multiplayer/turn/ConcedeHoleCommand.h"
#include "social/FriendsLogic.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/RoundTraits.h"
#include "ui/ClickListener.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateInGameMenuPanel, InGameMenuPanel, "InGameMenuPanel", BaseWidth)

Routine InGameMenuPanel::Init() {
  SetGameVisuals();
  SetFriendButton();
  OnInvitation();
  if (GameLogic::IsInPracticePutting()) SetPuttingPracticeVisuals();
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, panelVisibilityTweenGroup,
                                                      PlayTween::Direction::Forward, true);
}

void InGameMenuPanel::ClosePanel() {
  PlayTweenHelper::PlayTweenGroup(playTween, panelVisibilityTweenGroup, PlayTween::Direction::Reverse, false);
}

void InGameMenuPanel::SetGameVisuals() {
  // Without a pin, conceding, dropping and picking up are hidden even if their own rules allow
  // them.
  const bool hasHole = GameLogic::Round().hasPin;
  const bool canConcede = GameLogic::CanConcedeHole() && !ConcedeHoleCommand::HasReachedMaximum();
  restartButton->gameObject->SetActive(GameLogic::CanRestartGame());
  concedeHoleButton->gameObject->SetActive(hasHole && canConcede);
  suggestDropButton->gameObject->SetActive(hasHole && GameLogic::CanDropGame());
  pickUpBallButton->gameObject->SetActive(hasHole && GameLogic::CanPickUpBall());
}

// Nothing in this class hides the practice entries for other games, so they have to start inactive
// in the panel's template.
void InGameMenuPanel::SetPuttingPracticeVisuals() {
  scorecardButton->gameObject->SetActive(false);
  holeInfoButton->gameObject->SetActive(false);
  speedButton->gameObject->SetActive(true);
  greensButton->gameObject->SetActive(true);
  newBallDropButton->gameObject->SetActive(true);
  puttingTab->SetActive(true);
}

void InGameMenuPanel::SetFriendButton() {
  const int requests = FriendsLogic::NumPendingFriends();
  // Without requests the button keeps its template look. Nothing here turns the badge off again.
  if (requests <= 0) return;
  friendsLabel->SetText(ToText(requests));
  friendsBadge->SetActive(true);
  friendsButton->SetStateColor(Button::State::Normal, ColorLogic::ButtonGreen);
  friendsButton->SetStateColor(Button::State::Hover, ColorLogic::ButtonGreenHover);
  friendsButton->SetStateColor(Button::State::Pressed, ColorLogic::ButtonGreenPressed);
}

// Works in both directions, since InGameMenuCommand also calls it when an invitation is withdrawn:
// a count of 0 hides the button again.
void InGameMenuPanel::OnInvitation() {
  const int count = InvitationManager::CountFromPlayers();
  invitationsButton->gameObject->SetActive(count > 0);
  invitationsLabel->SetText(Format(ZuzuStrings::Invitations(), {count}));
}

// Lists hidden buttons too, because the invitations button can appear after the listener was
// created. A new button has to be added here as well, or its clicks don't reach InGameMenuCommand.
Ref<ClickListener> InGameMenuPanel::CreateClickListener() const {
  return ListenTo(scorecardButton, holeInfoButton, optionsButton, profileButton, friendsButton, invitationsButton,
                  restartButton, mainMenuButton, saveButton, closeButton, cover, speedButton, greensButton,
                  newBallDropButton, concedeHoleButton, suggestDropButton, pickUpBallButton);
}
