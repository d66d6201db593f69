#pragma once
#include <functional>

#include "avatar/AvatarData.h"
#include "avatar/editor/EditAvatarAndApparelCommand.h"

class AvatarAppearancePanel;
class AvatarSelectorEntry;
class ClickListener;
class FTEPointerCommand;
class LoginNavPanel;

// Lets the player choose the avatar's body, hand, skin, face and hair. Each choice changes the figure at once, and is
// sent to the servers when saved. Runs as a view of the editor, or as a screen of its own with a save button.
class AvatarCustomizationCommand final : public TypedBaseCommand<AvatarCustomizationCommand> {
 public:
  using StartUpView = EditAvatarAndApparelCommand::StartUpView;
  enum class CommandResult { Back, Complete };

  static Ref<AvatarCustomizationCommand> Create(BaseCommand* parent, StartUpView startUpView, bool allowBackKey);
  static Ref<AvatarCustomizationCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  Routine ShowPanel();
  Routine HidePanel();
  Routine SaveCharacter();  // no choices are accepted afterwards
  bool HasAvatarChanged() const;

  CommandResult result = CommandResult::Back;
  bool gearNeedsRefresh = false;  // a change of gender has changed what the player wears
  std::function<void(const std::string& text, const std::string& subText)> updateHeaderText = [](auto&, auto&) {};
  std::function<void(bool show)> tweenApparelBadge = [](bool) {};

 private:
  void OnRun() override;
  void OnExit() override;
  void Destroyed() override;
  bool RunsAlone() const { return allowBackKey || navPanel; }

  Routine ClickLoop();
  void HandleChoice(const GameObject* clicked);
  void AssignOption(const AvatarSelectorEntry& entry);
  void ChangeGender();
  void StoreInPlayerModel() const;
  void OnAvatarLoaded(bool isLoading);

  void CheckForFTE();
  void OnFTEComplete();
  Routine SetFteComplete();

  Ref<AvatarAppearancePanel> appearancePanel;
  Ref<LoginNavPanel> navPanel;  // owned by the caller
  Ref<ClickListener> clicks;
  AvatarData avatarData, defaultData;  // current choices, and those at the start
  StartUpView startUpView = StartUpView::Avatar;
  Ref<FTEPointerCommand> fteCommand;
  std::string selectedId;
  bool allowBackKey = false, isClosing = false;
};
