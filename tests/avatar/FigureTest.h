#pragma once
#include "avatar/LoadAvatarCommand.h"
#include "avatar/model/AvatarGameController.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "net/OnlineTest.h"
#include "state/player/Player.h"

// The figures of the sample data, loaded and built as in the game.
class FigureTest : public OnlineTest {
 protected:
  FigureTest();

  Ref<LoadAvatarCommand> Load(const std::vector<PlayerAvatarAsset>& avatars);
  // The player's golfer as on the course, with every club.
  Ref<AvatarGameController> MakeGolfer(const Player& player);
  static std::string ClubOfClass(std::string_view clubClass);  // the id of a club of that class

  Player woman, man;
};

// Small pictures side by side, which are left in the build folder for people to look at.
class PictureSheet {
 public:
  PictureSheet(int width, int height, int columns, int rows);
  ~PictureSheet() { camera->gameObject->DestroyNow(); }
  void Aim(const Vector3& eye, const Vector3& target, float fieldOfView);
  Picture Add();  // what the camera sees now
  void Save(const std::string& name) const;

 private:
  Graphics graphics{{"", 16, 16, true}};
  Ref<Camera> camera;
  Picture sheet;
  const int columns;
  int count = 0;
};
