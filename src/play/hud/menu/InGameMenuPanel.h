/*
 * Holds the widgets of the in-game menu and the calls by which InGameMenuCommand drives it. The
 * command creates the click listener, awaits Init and then compares the clicked object with the
 * public buttons. Widgets that only the panel itself changes are private.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// The menu that slides in over a round, with the entries that the kind of game allows.
class InGameMenuPanel final : public BasePanel {
 public:
  Routine Init();  // returns when the menu has slid in
  Ref<ClickListener> CreateClickListener() const;
  // Returns without waiting for the slide-out.
  void ClosePanel();
  void OnInvitation();
  void ShowConfirmation(bool show) { confirmation->SetActive(show); }

  Part<Button> scorecardButton{this, "scorecardButton"}, holeInfoButton{this, "holeInfoButton"};
  Part<Button> optionsButton{this, "optionsButton"}, profileButton{this, "profileButton"};
  Part<Button> friendsButton{this, "friendsButton"}, invitationsButton{this, "invitationsButton"};
  Part<Button> restartButton{this, "restartButton"}, mainMenuButton{this, "mainMenuButton"};
  Part<Button> saveButton{this, "saveButton"}, closeButton{this, "closeButton"};
  // Like closeButton, it has no branch of its own in HandleClick, so the menu ends with None.
  Part<GameObject> cover{this, "cover"};  // catches clicks beside the menu
  // Putting practice
  Part<Button> speedButton{this, "speedButton"}, greensButton{this, "greensButton"};
  // Gives the same result as restartButton.
  Part<Button> newBallDropButton{this, "newBallDropButton"};
  // Games with others
  Part<Button> concedeHoleButton{this, "concedeHoleButton"}, suggestDropButton{this, "suggestDropButton"};
  Part<Button> pickUpBallButton{this, "pickUpBallButton"};

 private:
  void SetGameVisuals();
  void SetPuttingPracticeVisuals();
  void SetFriendButton();

  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> confirmation{this, "confirmation"}, puttingTab{this, "puttingTab"};
  Part<GameObject> friendsBadge{this, "friendsBadge"};
  Part<Label> friendsLabel{this, "friendsLabel"}, invitationsLabel{this, "invitationsLabel"};
  // Init plays this group forward and ClosePanel plays it in reverse, so the menu leaves the way
  // it came.
  Value<int> panelVisibilityTweenGroup{this, "panelVisibilityTweenGroup", 5};
};
Ref<InGameMenuPanel> CreateInGameMenuPanel();
