#pragma once
#include <functional>

#include "avatar/AvatarData.h"
#include "avatar/editor/EditAvatarAndApparelCommand.h"

class AvatarAppearancePanel;
class AvatarSelectorEntry;
class ClickListener;
class FTEPointerCommand;
class LoginNavPanel;

// Chooses the avatar's body, hand, skin, face and hair. Each choice changes the player's figure at once; the servers
// hear of it when it is saved. It is a view of the editor, or a screen of its own with a button that saves.
class AvatarCustomizationCommand final : public TypedBaseCommand<AvatarCustomizationCommand> {
 public:
  using StartUpView = EditAvatarAndApparelCommand::StartUpView;
  enum class CommandResult { Back, Complete };

  static Ref<AvatarCustomizationCommand> Create(BaseCommand* parent, StartUpView startUpView, bool allowBackKey);
  static Ref<AvatarCustomizationCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  Routine ShowPanel();
  Routine HidePanel();
  Routine SaveCharacter();  // it takes no further choices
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
  Ref<LoginNavPanel> navPanel;  // the caller's
  Ref<ClickListener> clicks;
  AvatarData avatarData, defaultData;  // as they are, and as they were at the start
  StartUpView startUpView = StartUpView::Avatar;
  Ref<FTEPointerCommand> fteCommand;
  std::string selectedId;
  bool allowBackKey = false, isClosing = false;
};
