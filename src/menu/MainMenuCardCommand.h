#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "events/shootouts/model/ShootoutsData.h"

class MainMenuCardRightSlotCommand;
class TopHomeMenuPanel;

// The cards of the home screen: three, or a single one for a swing device. Each slot chooses its own card.
class MainMenuCardCommand final : public TypedBaseCommand<MainMenuCardCommand> {
 public:
  enum MenuCardSlot { CARD_INDEX_LEFT, CARD_INDEX_CENTER, CARD_INDEX_RIGHT };
  using Select = std::function<void(const DeepLinkPtr&)>;

  static Ref<MainMenuCardCommand> Create(BaseCommand* parent, const ShootoutsDataPtr& shootouts,
                                         TopHomeMenuPanel* panel, const Select& select);

  void ResetCards();  // chooses all cards again
  void UpdateTurfWarEvent();

 private:
  void OnRun() override { ResetCards(); }
  void OnSuspend() override { SuspendChildCommands(); }
  template <class Slot>
  Ref<Slot> StartSlot(MenuCardSlot slot);

  ShootoutsDataPtr shootoutsData;
  Weak<TopHomeMenuPanel> homeMenuPanel;
  Select onButtonPush;
  Ref<MainMenuCardRightSlotCommand> rightSlot;
};
