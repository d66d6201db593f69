/*
 * Stands in for outside services by appending each call to one process-wide list that can be read
 * back.
 */
#include "engine/device/OutsideServices.h"

#include "engine/object/ProcessWide.h"

namespace OutsideServices {
static ProcessWide<std::vector<Call>> calls;

void Record(std::string_view service, std::string_view what, std::map<std::string, std::string> details) {
  constexpr std::size_t most = 2000;  // the client may run for days
  // At 2000 entries the oldest 1000 go at once, so the remaining ones are moved once per 1000
  // calls and not at each one.
  if (calls->size() == most) calls->erase(calls->begin(), calls->begin() + most / 2);
  calls->push_back({std::string(service), std::string(what), std::move(details)});
}
const std::vector<Call>& Calls() { return *calls; }

bool SignIn(std::string_view service) {
  Record(service, "sign in");
  return false;
}
void AskForReview(std::string_view title, std::string_view text) {
  Record("store", "review", {{"title", std::string(title)}, {"text", std::string(text)}});
}
}  // namespace OutsideServices
