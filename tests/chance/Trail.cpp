#include "chance/Trail.h"

#include <csignal>
#include <deque>
#include <fstream>
#include <iostream>
#include <sanitizer/common_interface_defs.h>
#include <set>
#include <sstream>

namespace {
constexpr std::size_t kept = 30;
struct Steps {
  unsigned seed = 0;
  std::string weather;
  int frame = 0;
  std::deque<std::string> presses, crumbs;
};
Steps& trail = *new Steps;  // never destroyed, so that errors at exit are reported, too

void Add(std::deque<std::string>& to, const std::string& what) {
  static const bool tellsAll = std::getenv("TRAIL");
  to.push_back("  " + std::to_string(trail.frame) + "  " + what + '\n');
  if (tellsAll) std::cerr << to.back();
  if (to.size() > kept) to.pop_front();
}

// Appends each name once to the file that the environment names in MET
void Note(const std::string& names) {
  static const char* const file = std::getenv("MET");
  static std::set<std::string> met;
  if (!file) return;
  std::istringstream words(names);
  for (std::string name; words >> name;) {
    if (met.insert(name).second) std::ofstream(file, std::ios::app) << name << '\n';
  }
}
void TellLast() { std::cerr << Trail::Text() << std::flush; }
}  // namespace

void Trail::Begin(unsigned seed, const std::string& weather) {
  trail = {};
  trail.seed = seed;
  trail.weather = weather;
#if __has_feature(address_sanitizer)
  __sanitizer_set_death_callback(TellLast);
#endif
  std::signal(SIGABRT, [](int) {
    TellLast();
    std::signal(SIGABRT, SIG_DFL);
  });
}
void Trail::AddFrame() { ++trail.frame; }
int Trail::Frame() { return trail.frame; }
void Trail::AddPress(const std::string& what) { Add(trail.presses, "> " + what); }
void Trail::AddCrumb(const std::string& what) {
  constexpr std::string_view running = "Running command: ";
  if (what.starts_with(running)) Note(what.substr(running.size()));
  Add(trail.crumbs, what);
}
void Trail::AddScreen(const std::string& names) { Note(names); }
std::string Trail::Text() {
  const std::string weather = trail.weather.empty() ? "" : ", " + trail.weather;
  std::string text =
      "\nseed " + std::to_string(trail.seed) + weather + ", frame " + std::to_string(trail.frame) + "\npressed\n";
  for (const auto& press : trail.presses) text += press;
  text += "breadcrumbs\n";
  for (const auto& crumb : trail.crumbs) text += crumb;
  return text;
}
