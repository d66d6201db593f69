#include "chance/Trail.h"

#include <csignal>
#include <deque>
#include <iostream>
#include <sanitizer/common_interface_defs.h>

namespace {
constexpr std::size_t kept = 30;
struct {
  unsigned seed = 0;
  int frame = 0;
  std::deque<std::string> presses, crumbs;
} trail;

void Add(std::deque<std::string>& to, const std::string& what) {
  static const bool tellsAll = std::getenv("TRAIL");
  to.push_back("  " + std::to_string(trail.frame) + "  " + what + '\n');
  if (tellsAll) std::cerr << to.back();
  if (to.size() > kept) to.pop_front();
}
void TellLast() { std::cerr << Trail::Text() << std::flush; }
}  // namespace

void Trail::Begin(unsigned seed) {
  trail = {};
  trail.seed = seed;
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
void Trail::AddCrumb(const std::string& what) { Add(trail.crumbs, what); }

std::string Trail::Text() {
  std::string text = "\nseed " + std::to_string(trail.seed) + ", frame " + std::to_string(trail.frame) + "\npressed\n";
  for (const auto& press : trail.presses) text += press;
  text += "breadcrumbs\n";
  for (const auto& crumb : trail.crumbs) text += crumb;
  return text;
}
