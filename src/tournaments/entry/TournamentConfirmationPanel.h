/*
 * Declares the panel on which the player agrees to the entry fee, for the command that runs the
 * entry. The caller has to call `Init` first, then waits on the click listener, locks the choice
 * before it joins, and reads the opt-in decision for its request. The panel shares ownership of
 * the tournament's record, so the record lives at least as long as the panel holds it.
 */
#pragma once
#include <memory>
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "tournaments/OptInDecision.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct Player;
struct Round;
struct TournamentDataExpanded;

// The last screen before the player pays for a tournament: the round, the fee, and the remaining credits.
class TournamentConfirmationPanel final : public BasePanel {
 public:
  void Init(const std::shared_ptr<Player>& player, const std::shared_ptr<TournamentDataExpanded>& tournament,
            const std::string& hiddenTournamentCode);
  // Covers only the pay and cancel buttons; the two link buttons are served by `ListenToLinks`
  // inside the panel.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buyCreditsButton, cancelButton); }
  void LockChoice();                                            // while the player joins
  std::optional<OptInDecision> GetPlayerOptInDecision() const;  // none: nothing was asked

 private:
  void ShowOptIn();
  void ShowRound(const Round& round);
  void UpdatePlayer(const Player& player);
  Routine ListenToLinks();

  Part<GameObject> availableCreditsRowParent{this, "availableCreditsRowParent"};
  Part<GameObject> entryFeeCoinParent{this, "entryFeeCoinParent"};
  Part<Label> tournamentNameLabel{this, "tournamentNameLabel"};
  Part<Label> dateLabel{this, "dateLabel"};
  Part<Label> courseNameLabel{this, "courseNameLabel"};
  // Shown only for a club's course, when `courseNameLabel` holds a general title.
  Part<Label> clubCourseLabel{this, "clubCourseLabel"};
  Part<Label> amountOfHolesLabel{this, "amountOfHolesLabel"};
  Part<Label> playTypeLabel{this, "playTypeLabel"};
  Part<Label> winnerLabel{this, "winnerLabel"};
  Part<Label> availableCreditsLabel{this, "availableCreditsLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<Label> balanceLabel{this, "balanceLabel"};
  Part<Label> buyCreditsButtonBuyLabel{this, "buyCreditsButtonBuyLabel"};
  Part<Label> buyCreditsButtonContinueLabel{this, "buyCreditsButtonContinueLabel"};
  Part<GameObject> optInSection{this, "optInSection"};
  Part<Label> optInTextLabel{this, "optInTextLabel"};
  Part<Label> optInHyerlinkLabel{this, "optInHyerlinkLabel"};
  Part<Toggle> dOdovOptInToggle{this, "dOdovOptInToggle"};
  Part<TextureWidget> courseLogoTexture{this, "courseLogoTexture"};
  Part<Button> buyCreditsButton{this, "buyCreditsButton"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> privacyButton{this, "privacyButton"};
  Part<Button> tosButton{this, "tosButton"};

  // Set by `Init` and read again by `UpdatePlayer` at each later change of the player.
  std::shared_ptr<TournamentDataExpanded> item;
  // Both help choose the button's text in `UpdatePlayer`, so they have to be set before its first
  // call.
  bool isHiddenTournament = false, beginsLater = false;
  // The toggle's current value isn't kept here; `GetPlayerOptInDecision` puts it into a copy.
  std::optional<OptInDecision> playerOptInDecision;
};

Ref<TournamentConfirmationPanel> CreateTournamentConfirmationPanel();
