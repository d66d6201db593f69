#pragma once
#include <filesystem>
#include <optional>
#include <string>

#include "engine/object/Object.h"

// Lets the player choose an image with the desktop's file dialog, and copies it into the data folder.
//
//     const auto picker = AlbumPicker::Open("profile.png");
//     co_await picker;
//     if (picker->Picture()) ...
class AlbumPicker final : public Object {
 public:
  static Ref<AlbumPicker> Open(std::string fileName);
  ~AlbumPicker() override;  // closes the dialog

  bool KeepWaiting();
  const std::optional<std::filesystem::path>& Picture() const { return picture; }  // nullopt if cancelled
  bool LacksDialog() const { return lacksDialog; }  // no program with a file dialog is installed

  // Tests choose without a dialog.
  static void ChooseFromNowOn(std::filesystem::path chosen);

 private:
  explicit AlbumPicker(std::string fileName) : fileName(std::move(fileName)) {}
  void StartDialog();
  void Take(const std::filesystem::path& chosen);

  const std::string fileName;
  int dialog = -1, output = -1;  // process and pipe of the open dialog
  bool lacksDialog = false;
  std::string answer;
  std::optional<std::filesystem::path> picture;
};
