/*
 * Answers requests for the game's web pages in several languages. Answer splits the address into a
 * language and a path and picks a handler, and the handlers fill the placeholders of a page
 * through Page. The game opens the site with a key that SignIn trades for a cookie; from then on
 * FindVisit ties requests to a player. Visits live in one map, under a digest of the cookie's key,
 * and end after a fixed time or too many wrong passwords.
 */
#include "site/Site.h"

#include <algorithm>
#include <regex>

#include "common/Text.h"
#include "world/ClubRecords.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr const char* kCookie = "ZuzuSite";
// Half an hour from the sign-in. FindVisit doesn't extend it.
constexpr std::int64_t kVisitLasts = 30 * 60'000;
// Counted per visit and shared by the forms for the password and the address.
constexpr int kMostWrongPasswords = 5;

// As at the sign-up.
const std::regex kPassword("[0-9a-zA-Z_+-?!().:/#]{6,10}");
const std::regex kAddress(R"([^@\s<>"]+@[^@\s<>"]+\.[^@\s<>"]+)");
constexpr std::size_t kLongestAddress = 64;

// Escapes everything that local addresses don't need, so that a redirect can't leave this site.
std::string AsLocalAddress(const std::string& path) {
  std::string address;
  for (const char c : path) {
    // A colon is escaped, and so is a percent sign, which means that an address with escapes in it
    // is escaped a second time. The cast is needed because isalnum is undefined for negative
    // values.
    const bool isPlain =
        std::isalnum(static_cast<unsigned char>(c)) || std::string_view("/._-?=&").find(c) != std::string_view::npos;
    address += isPlain ? std::string(1, c) : '%' + ToHex(std::string(1, c));
  }
  return address;
}

// "no-store" keeps account pages out of caches, and "no-referrer" keeps the address with the
// sign-in key from being passed on to other pages.
void Protect(Reply& reply) {
  reply.headers.emplace_back("Cache-Control", "no-store");
  reply.headers.emplace_back("Referrer-Policy", "no-referrer");
  reply.headers.emplace_back("Content-Security-Policy",
                             "default-src 'self'; form-action 'self'; frame-ancestors 'none'; base-uri 'self'");
}

// Maps page names in links to file names.
std::string NameOfPage(std::string path) {
  static const std::map<std::string, std::string> others = {
      {"", "home"},
      {"friends", "home"},
      {"clubs", "home"},
      {"scorecards", "home"},
      {"help-glossary.aspx", "glossary"},
      {"partner/terms", "partner-terms"},
      {"partner/privacy", "partner-privacy"},
      {"intent/tweet", "post"},
  };
  // If the path is empty or has only slashes, nothing is found and the whole string is erased,
  // which leads to "home".
  path.erase(0, path.find_first_not_of('/'));
  while (path.ends_with('/')) path.pop_back();
  // Comes after the slashes are gone, so "/rules.html/" still becomes "rules".
  if (path.ends_with(".html")) path.resize(path.size() - 5);
  const auto other = others.find(path);
  return other == others.end() ? path : other->second;
}

// Pages about a player, club or tournament have their own addresses.
bool IsPlainPage(const std::string& name) {
  // These pages have placeholders that only their own handlers fill, so Answer shows "missing" if
  // they are asked for by file name.
  return !name.starts_with("account-") && name != "forum" && name != "tournament-rules";
}
bool IsName(const std::string& name) {
  // The name becomes part of a file's path in Page. Dots, slashes, digits and capitals are
  // refused, so it can't point to another folder.
  return !name.empty() && std::ranges::all_of(name, [](char c) { return (c >= 'a' && c <= 'z') || c == '-'; });
}

// A club's name as it appears in the address of its forum.
std::string FolderOf(const std::string& club) {
  // "Green Eagles" becomes "green_eagles". Forum compares addresses with this form, since the
  // club's real name can't be recovered from it.
  std::string folder = LowerCase(club);
  std::ranges::replace(folder, ' ', '_');
  return folder;
}

}  // namespace

bool Site::Serves(const std::string& path) {
  // Takes the first part of the path as a whole, so "/en" and "/en/rules" match but "/english"
  // doesn't.
  const std::string_view begin = std::string_view(path).substr(0, path.find('/', 1));
  return !path.ends_with(".css") &&
         (begin == "/en" || begin == "/de" || begin == "/fr" || begin == "/es" || begin == "/pages");
}

Reply Site::Answer(const Request& request) {
  // For "/en/login.aspx" the end is 3, which gives the language "en" and the path "/login.aspx".
  // For a bare "/en" the path is empty and leads to the home page.
  const auto end = std::min(request.path.find('/', 1), request.path.size());
  const std::string path = request.path.substr(end), first = request.path.substr(1, end - 1);
  const std::string language = first == "pages" ? "en" : first;
  Reply reply;
  if (path == "/login.aspx") {
    reply = SignIn(language, request);
  } else if (path.starts_with("/account/")) {
    reply = AccountPage(language, path.substr(9), request);
  } else if (path.starts_with("/clubs/")) {
    reply = Forum(language, path, request);
  } else if (path == "/zuzu-tournaments/rules.aspx") {
    reply = Rules(language, Find(ParseForm(request.query), "id"));
  } else {
    const std::string name = NameOfPage(path);
    // The text from the query is escaped here, because Page inserts values as they are.
    reply = Page(language, IsPlainPage(name) ? name : "missing",
                 {{"post", Escaped(Find(ParseForm(request.query), "text"))}});
  }
  // Done once for all branches, so a new handler gets the headers too.
  Protect(reply);
  return reply;
}

// ---- Sign-in from the game

// The key in the address counts once: neither the browser's history nor a copied address opens an account.
Reply Site::SignIn(const std::string& language, const Request& request) {
  const Fields query = ParseForm(request.query);
  std::string target = Find(query, "returnUrl");
  target.erase(0, target.find_first_not_of('/'));
  // The redirect is prepared before the key is checked. With an unknown or used key the player
  // still gets to the page, only without a visit.
  Reply reply = StatusReply(303, "");
  reply.headers.emplace_back("Location", "/" + language + "/" + AsLocalAddress(target));
  const std::string token = Find(query, "a_t");
  Player* player = world.FindHolder("token", token);
  if (!player) return reply;
  world.Revoke("token", token);
  // Expired visits are cleared out at each successful sign-in, which keeps the map from growing.
  std::erase_if(visits, [](const auto& visit) { return visit.second.until < UtcMilliseconds(); });
  const std::string key = RandomId();
  // Only the digest is stored, while the key itself goes to the browser. FindVisit has to use the
  // same digest on the cookie.
  visits[Digest(key)] = {.player = player, .until = UtcMilliseconds() + kVisitLasts};
  // Scripts can't read an "HttpOnly" cookie. It has no expiry of its own, so the visit's "until"
  // decides when it stops working.
  reply.headers.emplace_back("Set-Cookie", std::string(kCookie) + "=" + key + "; Path=/; HttpOnly; SameSite=Lax");
  return reply;
}

// Returns null without a valid visit. The pointer leads into the map and must not be used after
// the visit is erased.
Site::Visit* Site::FindVisit(const Request& request) {
  const auto visit = visits.find(Digest(ReadCookie(request.Header("cookie"), kCookie)));
  if (visit == visits.end() || visit->second.until < UtcMilliseconds()) return nullptr;
  visit->second.player->isSeen = true;
  return &visit->second;
}

// ---- Pages

Reply Site::Page(const std::string& language, const std::string& name, const Values& values) const {
  Reply reply = IsName(name) ? media.Answer("/pages/" + name + ".html") : StatusReply(404, "");
  if (reply.status != 200) {
    // Ends the recursion: if even the page "missing" can't be loaded, the bare reply is returned.
    if (name == "missing") return reply;
    reply = Page(language, "missing");
    reply.status = 404;
    return reply;
  }
  const std::string page = texts.For(language, reply.body);
  reply.body.clear();
  // Copies the text up to each brace and puts a value in place of the name between the braces.
  // Values aren't searched again, so braces in a player's text stay as they are. An unknown name
  // leaves nothing, and a brace that is never closed drops the rest of the page.
  for (std::size_t begin = 0; begin < page.size();) {
    const auto open = std::min(page.find('{', begin), page.size()), close = page.find('}', open);
    reply.body.append(page, begin, open - begin);
    if (close == page.npos) break;
    const std::string what = page.substr(open + 1, close - open - 1);
    const auto value = values.find(what);
    reply.body += what == "language" ? language : value == values.end() ? "" : value->second;
    begin = close + 1;
  }
  return reply;
}

// Shows a page of the signed-in player's account, after carrying out a posted form. The values are
// read after the change, so a new e-mail address appears at once.
Reply Site::AccountPage(const std::string& language, const std::string& name, const Request& request) {
  Visit* visit = FindVisit(request);
  if (!visit) {
    Reply reply = Page(language, "sign-in");
    reply.status = 403;
    return reply;
  }
  const Player& player = *visit->player;
  std::string answer;
  if (request.method == "POST") {
    answer = name == "password"  ? ChangePassword(*visit, request.form)
             : name == "contact" ? ChangeAddress(*visit, request.form)
                                 : "";
  }
  // The handlers return plain English sentences, which are translated here. A page that is only
  // viewed has no answer and gets no paragraph.
  if (!answer.empty()) answer = "<p class=\"answer\">" + texts.Sentence(language, answer) + "</p>";
  const auto profile = player.profile.first_child();
  const Values values = {{"answer", answer},
                         {"player", Escaped(player.username)},
                         {"email", player.email.empty() ? "–" : Escaped(player.email)},
                         {"credits", std::to_string(profile.attribute("Credits").as_llong())},
                         {"coins", std::to_string(profile.attribute("Coins").as_llong())}};
  // The visit is found by its address in memory, since its key isn't at hand. The fifth wrong
  // password still gets its answer, but the next request leads to the sign-in page.
  if (visit->wrongPasswords >= kMostWrongPasswords)
    std::erase_if(visits, [&](auto& each) { return &each.second == visit; });
  return Page(language, "account-" + name, values);
}

static const char* const kWrongPassword = "The old password is wrong.";

std::string Site::ChangePassword(Visit& visit, const Fields& form) {
  const std::string chosen = Find(form, "new");
  // The old password is checked first, so nothing else is revealed or changed without it.
  if (!visit.player->password.Is(Find(form, "old"))) {
    ++visit.wrongPasswords;
    return kWrongPassword;
  }
  if (!std::regex_match(chosen, kPassword)) return "Use 6 to 10 letters (A–Z), digits or !?.,:;+-=_/#()";
  if (chosen != Find(form, "again")) return "The new passwords are not the same.";
  visit.player->password = Password(chosen);
  return "Done. From now on you sign in with your new password.";
}

std::string Site::ChangeAddress(Visit& visit, const Fields& form) {
  const std::string address = Find(form, "email");
  if (!visit.player->password.Is(Find(form, "old"))) {
    ++visit.wrongPasswords;
    return "The password is wrong.";
  }
  // The length is checked first, so the pattern never runs on a very long text.
  if (address.size() > kLongestAddress || !std::regex_match(address, kAddress)) {
    return "This does not look like an e-mail address.";
  }
  const Player* owner = world.FindByEmail(address);
  // Sending one's own present address again is no conflict.
  if (owner && owner != visit.player) return "Another player has this address.";
  visit.player->email = address;
  return "Done. We have your new address.";
}

// Only members can read their club's forum.
Reply Site::Forum(const std::string& language, const std::string& path, const Request& request) {
  // The folder begins after the 7 characters of "/clubs/". Without a further slash the count
  // becomes huge, and substr takes all that is left.
  const std::string folder = path.substr(7, path.find('/', 7) - 7);
  const auto clubs = AllClubs(world);
  const auto club = std::ranges::find_if(
      clubs, [&](const auto& each) { return FolderOf(each.attribute("name").value()) == LowerCase(folder); });
  if (club == clubs.end()) return Page(language, "missing");
  const Visit* visit = FindVisit(request);
  // Visitors without a visit and members of other clubs get the same page, and none of the forum's
  // text.
  if (!visit || ClubOf(world, *visit->player) != *club) return Page(language, "sign-in");
  std::string lines;
  for (const auto said : club->children("said")) {
    // Names and messages come from players, so each is escaped before it is joined with the tags.
    // Page adds the result unchanged.
    lines += "<dt>" + Escaped(said.attribute("player").value()) + "</dt><dd>" +
             Escaped(said.attribute("text").value()) + "</dd>";
  }
  return Page(language, "forum", {{"club", Escaped(club->attribute("name").value())}, {"lines", lines}});
}

Reply Site::Rules(const std::string& language, const std::string& tournamentId) const {
  const Contest* tournament = FindTournament(world, tournamentId);
  // An unknown or absent id leads to the general rules instead of an error.
  if (!tournament) return Page(language, "rules");
  const auto record = RecordOf(*tournament);
  const std::string description = record.child("Description").child_value();
  // The description is escaped before the translation looks it up, so the sentences known to the
  // translation have to be in escaped form.
  return Page(language, "tournament-rules",
              {{"tournament", Escaped(tournament->name)},
               {"description", world.translation.Sentence(language, Escaped(description))}});
}

}  // namespace localserver
