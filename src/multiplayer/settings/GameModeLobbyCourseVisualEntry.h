#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"
#include "multiplayer/settings/IGameModeData.h"

// The course of a game, above its lobby: a wide picture if there is one, or the standard picture.
class GameModeLobbyCourseVisualEntry final : public TemplateParts {
 public:
  void Init(const IGameModeData& gameModeData, const std::optional<MpGameIdentifier>& gameIdentifier);

 private:
  void Destroyed() override;

  Part<GameObject> standardSection{this, "standardSection"};
  Part<GameObject> lobbySection{this, "lobbySection"};
  Part<TextureWidget> courseImageTexture{this, "courseImageTexture"};
  Part<TextureWidget> courseImageLobbyTexture{this, "courseImageLobbyTexture"};
  Part<Label> courseName{this, "courseName"};
  Part<Label> courseLobbyName{this, "courseLobbyName"};
};
