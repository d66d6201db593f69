#pragma once
#include <filesystem>
#include <stdexcept>
#include <string>
#include <vector>

// The command line options.
struct Options {
  bool help = false;
  bool headless = false;
  int frames = 0;  // 0: until the player quits
  int width = 1334, height = 750;
  bool hasSize = false;  // `width` and `height` were given
  std::filesystem::path screenshot;
  std::string panel, tool;
  std::filesystem::path sheets;  // a folder for pictures of all panels
  std::string language = "en";   // for previews of panels
  std::vector<std::filesystem::path> resources;
  std::filesystem::path data;
  std::filesystem::path authority;
  std::string device;
  int sensorPort = 0, monitorPort = 0;  // of programs that stand in for swing devices; 0: none
  bool isDesktop = false;
  std::string launchAddress;
};

struct OptionError : std::runtime_error {
  using std::runtime_error::runtime_error;
};
Options ReadOptions(const std::vector<std::string>& arguments);  // throws OptionError
extern const char* const optionsHelp;
