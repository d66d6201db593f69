#include "engine/data/Regex.h"

#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

#include "engine/object/Log.h"

static constexpr std::uint32_t mostSteps = 1'000'000;

Regex::Regex(std::string text, int options) : pattern(std::move(text)) {
  std::uint32_t flags = PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | PCRE2_DOLLAR_ENDONLY;
  if (options & IgnoreCase) flags |= PCRE2_CASELESS;
  if (options & MultiLine) flags |= PCRE2_MULTILINE;
  if (options & DotMatchesAll) flags |= PCRE2_DOTALL;
  int error = 0;
  PCRE2_SIZE at = 0;
  auto* compiled =
      pcre2_compile(reinterpret_cast<PCRE2_SPTR>(pattern.data()), pattern.size(), flags, &error, &at, nullptr);
  if (compiled)
    code = {compiled, [](void* c) { pcre2_code_free(static_cast<pcre2_code*>(c)); }};
  else
    Report("is invalid");
}

std::optional<Regex::Match> Regex::Find(std::string_view text, std::size_t from) const { return Find(text, from, 0); }
bool Regex::MatchesWhole(std::string_view text) const {
  return Find(text, 0, PCRE2_ANCHORED | PCRE2_ENDANCHORED).has_value();
}

std::optional<Regex::Match> Regex::Find(std::string_view text, std::size_t from, unsigned options) const {
  if (!code || from > text.size()) return std::nullopt;
  const auto* compiled = static_cast<const pcre2_code*>(code.get());
  const std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)> data(
      pcre2_match_data_create_from_pattern(compiled, nullptr), pcre2_match_data_free);
  const std::unique_ptr<pcre2_match_context, decltype(&pcre2_match_context_free)> context(
      pcre2_match_context_create(nullptr), pcre2_match_context_free);
  pcre2_set_match_limit(context.get(), mostSteps);
  const int found = pcre2_match(compiled, reinterpret_cast<PCRE2_SPTR>(text.data()), text.size(), from, options,
                                data.get(), context.get());
  if (found < 0) {
    if (found != PCRE2_ERROR_NOMATCH) Report("takes too long");
    return std::nullopt;
  }
  const PCRE2_SIZE* places = pcre2_get_ovector_pointer(data.get());
  Match match{places[0], std::max(places[0], places[1]), {}};
  for (std::uint32_t group = 0; group < pcre2_get_ovector_count(data.get()); ++group) {
    const PCRE2_SIZE start = places[2 * group], end = places[2 * group + 1];
    const bool isPresent = int(group) < found && start != PCRE2_UNSET && start <= end;
    match.groups.push_back(isPresent ? text.substr(start, end - start) : std::string_view());
  }
  return match;
}

std::vector<Regex::Match> Regex::FindAll(std::string_view text) const {
  std::vector<Match> all;
  std::size_t from = 0;
  while (const auto match = Find(text, from)) {
    all.push_back(*match);
    from = match->end;
    if (match->start != match->end) continue;
    // After an empty match, the search continues after the next whole character.
    do ++from;
    while (from < text.size() && (text[from] & 0xc0) == 0x80);
  }
  return all;
}

std::string Regex::Replace(std::string_view text, const std::function<std::string(const Match&)>& with) const {
  std::string result;
  std::size_t done = 0;
  for (const Match& match : FindAll(text)) {
    result.append(text.substr(done, match.start - done)).append(with(match));
    done = match.end;
  }
  return result.append(text.substr(done));
}
std::string Regex::Remove(std::string_view text) const {
  return Replace(text, [](const Match&) { return std::string(); });
}

void Regex::Report(const char* problem) const {
  if (!std::exchange(*isReported, true)) Log(LogLevel::Warning, "The pattern " + pattern + " " + problem + ".");
}
