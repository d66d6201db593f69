#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"

class ProfileImageAndBadgesEntry;
struct GetProfileResponse;
struct Player;

// One of the two players on the versus screen: the template "Multiplayer/VersusPlayer".
class MPVersusPlayerEntry final : public TemplateParts {
 public:
  MPVersusPlayerEntry();

  void Init(const Player& player);
  void Init(const GetProfileResponse& profile);  // for an invited player
  void ShowFlag(const std::string& region);

  static std::string FlagUrl(const std::string& region);  // empty without a region

  Part<Label> nameLabel{this, "nameLabel"};
  Part<GameObject> data{this, "data"};  // hidden once the player has left

 private:
  void Destroyed() override;
  void Init(const std::string& name, int level, float averageScore, const std::string& tier);

  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<Label> averageScoreLabel{this, "averageScoreLabel"};
  Part<GUIStreamedTexture> countryFlag{this, "countryFlag"};
  Part<ProfileImageAndBadgesEntry> picture{this, "picture"};
};
