#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ApparelInventoryCommand;
class AvatarApparelTransitionPanel;
class AvatarCustomizationCommand;
struct NavHandle;

// The avatar and its wardrobe in one screen. Each of the two views is a command that lives as long as the editor, and
// every way out saves both.
class EditAvatarAndApparelCommand final : public TypedBaseCommand<EditAvatarAndApparelCommand> {
 public:
  enum class StartUpView { Avatar, Apparel };
  enum class CommandResult { None, ZazUraz, CountryClub };  // where the player wants to go next

  static Ref<EditAvatarAndApparelCommand> Create(BaseCommand* parent, StartUpView startUpView);

  CommandResult result = CommandResult::None;

 private:
  void OnRun() override;
  void CreateHandle();
  void CreateViews();
  void UpdateHeaderText(const std::string& text, const std::string& subText);

  Routine ClickLoop();
  Routine SwitchTo(StartUpView view, Ref<::Run> earlierSwitch);

  void OnCountryClub();
  void OnApparelStore();
  void CloseDown();
  Routine ExitCommands();

  StartUpView startUpView = StartUpView::Avatar;
  Ref<ApparelInventoryCommand> inventoryCommand;
  Ref<AvatarCustomizationCommand> customizationCommand;
  std::shared_ptr<NavHandle> navHandle;
  Ref<AvatarApparelTransitionPanel> transitionPanel;
  Ref<::Run> clickLoop, switchRoutine, exitRoutine;
};
