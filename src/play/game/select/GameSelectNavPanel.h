/*
 * Declares the bar that stays above the game types and names their course. It keeps no copy of the
 * PlayCourse, so a change of course needs a new InitGameType call.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

struct PlayCourse;

// Says which course the games below it are played on.
class GameSelectNavPanel final : public BasePanel {
 public:
  void InitGameType(const PlayCourse& playCourse);
  // The device logos follow the same switch as courseParent.
  void GameTypeActive(bool isActive);

 private:
  void Destroyed() override;
  void SetupSwingDeviceLogo(bool isActive);

  Part<GameObject> courseParent{this, "courseParent"};
  Part<Label> courseNameLabel{this, "courseNameLabel"};
  Part<Label> courseLocationLabel{this, "courseLocationLabel"};
  Part<TextureWidget> courseLogoTexture{this, "courseLogoTexture"};
  Part<GameObject> skyTrakLogo{this, "skyTrakLogo"};
  Part<GameObject> phiZuzuLogo{this, "phiZuzuLogo"};
};

Ref<GameSelectNavPanel> CreateGameSelectNavPanel();
