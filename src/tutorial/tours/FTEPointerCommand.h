#pragma once
#include <functional>

#include "core/commands/TypedBaseCommand.h"
#include "tutorial/covers/FTECoverPanel.h"

// Points at a control until its screen ends the tour: the screen, not the tour, reacts to the press.
class FTEPointerCommand final : public TypedBaseCommand<FTEPointerCommand> {
 public:
  struct Tour {
    const char* name;  // of the command
    FTECoverPanel::FTEData step;
    bool withoutKeys = true;
    bool withoutHeader = false, withoutBackButton = false;  // disable the header, and its back button
    std::function<void()> onPress = nullptr;                // for a step that takes the next press anywhere
  };
  static Ref<FTEPointerCommand> Create(BaseCommand* parent, const Tour& tour);

  void ShowPanel(bool show);  // follows the visibility of the screen's panels

 private:
  void OnRun() override { StartRoutine(Point()); }
  Routine Point();
  void Destroyed() override;

  Tour tour;
  Ref<FTECoverPanel> coverPanel;
  bool isShown = true;
};

// Each tour belongs to one screen.
namespace PointerTours {
using Tour = FTEPointerCommand::Tour;
Tour HomeMenuGoals();
Tour HomeMenuDailyBonus(GameObject* button);
Tour HomeMenuProfile();
Tour ExperiencePoints(GameObject* continueButton);
Tour ApparelSelection(GameObject* apparelButton);
Tour ActivateSponsor(GameObject* sponsorButton);
Tour CoinRoom(GameObject* room, GameObject* sponsorReminder, bool canPayStake);
Tour Sponsorship(GameObject* activateButton);
Tour BackOut();
Tour Avatar(GameObject* options, std::function<void()> onPress);
}  // namespace PointerTours
