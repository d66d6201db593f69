#include "WorldFile.h"

#include <fcntl.h>
#include <fstream>
#include <iostream>
#include <unistd.h>

#include "SavedCalls.h"
#include "SavedWorld.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "contests/ContestFile.h"
#include "contests/Contests.h"
#include "play/RoundFile.h"
#include "rooms/MatchFile.h"

namespace localserver {

namespace {

constexpr std::size_t kGrowth = 8'000'000;          // bytes that may always be added before the file is rewritten
constexpr std::uintmax_t kNeededRoom = 16'000'000;  // bytes of free disk space, for the largest calls and a rewrite

void Mix(std::uint64_t& sum, std::string_view text) {
  sum = (sum ^ std::hash<std::string_view>()(text)) * 0x9e3779b97f4a7c15;
}

// Much quicker than writing the document.
std::uint64_t Fingerprint(const pugi::xml_node& node) {
  std::uint64_t sum = 1;
  Mix(sum, node.name());
  Mix(sum, node.value());
  for (const auto attribute : node.attributes()) {
    Mix(sum, attribute.name());
    Mix(sum, attribute.value());
  }
  for (const auto child : node.children()) sum = (sum ^ Fingerprint(child)) * 0xbf58476d1ce4e5b9;
  return sum;
}

bool Write(int descriptor, std::string_view text) {
  while (!text.empty()) {
    const auto count = write(descriptor, text.data(), text.size());
    if (count <= 0) return false;
    text.remove_prefix(static_cast<std::size_t>(count));
  }
  return true;
}

std::string ReadText(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  return {std::istreambuf_iterator<char>(stream), {}};
}

}  // namespace

WorldFile::WorldFile(std::filesystem::path path, World& world)
    : file(std::move(path)), before(file.string() + ".before"), world(world) {
  world.isLasting = true;
  std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
  if (std::filesystem::exists(file)) {
    Load();
  } else {
    std::filesystem::remove(before);  // the file was deleted to start over
  }
  hasFailed = !Rewrite();
}

WorldFile::~WorldFile() { close(descriptor); }

void WorldFile::Load() {
  const auto read = [this](std::string text) {
    pugi::xml_document document;
    return document.load_buffer_inplace(text.data(), text.size(), pugi::parse_default | pugi::parse_fragment) &&
           ReadSavedWorld(world, document);
  };
  const std::string text = ReadText(file);
  if (text.starts_with("<world version=\"1\"") && read(text)) {
    std::filesystem::remove(before);  // the backup is of another world
    return;
  }
  SavedCalls calls = ReadCalls(text);
  secondName = before;
  if (!calls.isWhole) {
    secondName = file.string() + ".unreadable-" + std::to_string(UtcMilliseconds());
    calls.text.insert(0, ReadCalls(ReadText(before)).text);
    std::cerr << "localserver: the saved world " << file << " is damaged. "
              << (calls.text.empty() ? "Nothing in it can be read, so all players start over.\n"
                                     : "Most of it can be read; the rest is restored from the previous start.\n");
  }
  if (!calls.text.empty()) read(std::string(kFirstLine) + calls.text);
}

// Replaces the file with the draft, and keeps the old one as `secondName`. One of them exists at every moment.
bool WorldFile::Replace(const std::filesystem::path& draft) {
  const std::filesystem::path old = file.string() + ".old";
  std::error_code failed;
  std::filesystem::remove(old, failed);
  const bool isKept = !secondName.empty() && (secondName != before || ReadCalls(ReadText(file)).isWhole);
  if (isKept) std::filesystem::create_hard_link(file, old, failed);
  if (isKept && failed) std::filesystem::copy_file(file, old, failed);  // not every disk has links
  if (!failed) std::filesystem::rename(draft, file, failed);
  if (failed) {
    std::filesystem::remove(old, failed);
    return false;
  }
  if (isKept) std::filesystem::rename(old, secondName, failed);
  if (isKept && secondName != before) std::cerr << "localserver: the damaged file is kept as " << secondName << ".\n";
  secondName = before;
  return true;
}

void WorldFile::Keep(const std::string& key, const pugi::xml_node& content) {
  const std::uint64_t print = content ? Fingerprint(content) : 0;
  const auto known = saved.find(key);
  if (known == saved.end() ? !content : known->second == print) return;
  auto part = changes.append_child("part");
  Set(part, "key", key);
  if (content) {
    part.append_copy(content);
    saved[key] = print;
  } else {
    saved.erase(known);
  }
}

void WorldFile::ForgetMissing(const std::string& prefix, const std::function<bool(const std::string&)>& isThere) {
  for (auto part = saved.lower_bound(prefix); part != saved.end() && part->first.starts_with(prefix);) {
    const std::string key = part++->first;
    if (!isThere(key.substr(prefix.size()))) Keep(key, {});
  }
}

// Finished rounds never change.
void WorldFile::KeepCareer(const Player& player) {
  const std::string prefix = "finished/" + player.userId + '/';
  const auto isSaved = [&](int number) { return saved.contains(prefix + std::to_string(number)); };
  for (auto round = player.career.rbegin(); round != player.career.rend() && !isSaved(round->first); ++round) {
    pugi::xml_document document;
    const auto finished = AddText(document, "finished", round->second.packed);
    if (round->second.isChallenge) Set(finished, "challenge", true);
    Keep(prefix + std::to_string(round->first), document.first_child());
  }
  const auto isThere = [&](const std::string& number) { return player.career.contains(std::atoi(number.c_str())); };
  ForgetMissing(prefix, isThere);
}

void WorldFile::KeepPlayer(const Player& player, bool isAll) {
  const bool isProfileSeen = player.profile.TakeMark();
  if (!std::exchange(player.isSeen, false) && !isProfileSeen && !isAll) return;
  const std::string& id = player.userId;
  pugi::xml_document account;
  WriteAccount(player, account.append_child("account"));
  Keep("account/" + id, account.first_child());
  // Marks the profile again, so that the player is checked after every call: calls of others can change the player's
  // match.
  Keep("profile/" + id, player.profile.first_child());
  pugi::xml_document round;
  if (player.round && player.round->IsOpen()) WriteRound(*player.round, round.append_child("round"));
  Keep("round/" + id, round.first_child());
  pugi::xml_document laidAside;
  for (const auto& one : player.laidAside) WriteRound(*one, ChildOrNew(laidAside, "laidAside").append_child("round"));
  Keep("laidAside/" + id, laidAside.first_child());
  pugi::xml_document picture;
  if (!player.picture.empty()) AddText(picture, "picture", ToHex(player.picture));
  Keep("picture/" + id, picture.first_child());
  KeepCareer(player);
  for (const auto& [operation, reply] : player.replies) {
    if (reply.TakeMark() || isAll) Keep("kept/" + id + '/' + operation, reply.ToWrite());
  }
  ForgetMissing("kept/" + id + '/', [&](const std::string& operation) { return player.replies.contains(operation); });
}

void WorldFile::KeepWorld(bool isAll) {
  pugi::xml_document shared;
  auto own = shared.append_child("world");
  Set(own, "began", world.began);
  Set(own, "lastClub", world.lastClub);
  Keep("world/", shared.first_child());
  auto cookies = shared.append_child("cookies");
  for (auto key = world.keys.lower_bound({"cookie", ""}); key != world.keys.end() && key->first.first == "cookie";
       ++key) {
    if (key->second) Set(AddText(cookies, "cookie", key->first.second), "userId", key->second->userId);
  }
  for (const auto& [key, holder] : world.keys) {
    if (key.first == "client")
      AddText(cookies, "client", key.second);  // clients keep using these keys after a restart of the server
  }
  Keep("cookies/", cookies);
  auto matches = shared.append_child("matches");
  WriteMatches(world, matches);
  Keep("matches/", matches);
  if (world.clubs.TakeMark() || isAll) {
    for (const auto club : world.clubs.ToWrite().children("club"))
      Keep("club/" + std::string(club.attribute("id").value()), club);
    ForgetMissing("club/", [&](const std::string& id) {
      return bool(world.clubs.ToWrite().find_child_by_attribute("id", id.c_str()));
    });
  }
  for (const auto& [name, picture] : world.clubPictures) {  // a changed picture gets a new name
    if (saved.contains("clubpicture/" + name)) continue;
    pugi::xml_document document;
    AddText(document, "picture", ToHex(picture));
    Keep("clubpicture/" + name, document.first_child());
  }
  ForgetMissing("clubpicture/", [&](const std::string& name) { return world.clubPictures.contains(name); });
  for (const auto& contest : world.contests) {
    if (!std::exchange(contest->isChanged, false) && !contest->record.TakeMark() && !isAll) continue;
    pugi::xml_document document;
    WriteContest(*contest, document.append_child("contest"));
    Keep("contest/" + contest->id, document.first_child());
  }
  ForgetMissing("contest/", [&](const std::string& id) { return FindContest(world, id) != nullptr; });
}

bool WorldFile::Flush(int target) {
  if (!changes.first_child()) return true;
  const std::string text = SavedCall(ToText(changes));
  changes.reset();
  size += text.size();
  return Write(target, text);
}

// The file is the old one or the new one at every moment.
bool WorldFile::Rewrite() {
  const std::string draft = file.string() + ".new";
  const int target = open(draft.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC | O_APPEND, 0600);
  if (target < 0) return false;
  changes.reset();
  saved.clear();
  size = 0;
  bool isWritten = Write(target, kFirstLine);
  for (const Player* player : world.Everybody()) {
    KeepPlayer(*player, true);
    isWritten &= Flush(target);
  }
  KeepWorld(true);
  isWritten &= Flush(target);
  if (!isWritten || fdatasync(target) != 0 || !Replace(draft)) {
    close(target);
    unlink(draft.c_str());  // frees the disk space
    return false;
  }
  close(std::exchange(descriptor, target));
  sizeWhenNew = size;
  return true;
}

bool WorldFile::HasRoom() {
  if (hasFailed) hasFailed = !Rewrite();
  std::error_code isUnknown;  // on an error, the available space is the largest number
  return !hasFailed && std::filesystem::space(file, isUnknown).available >= kNeededRoom;
}

bool WorldFile::Save() {
  for (const Player* player : world.Everybody()) KeepPlayer(*player, false);
  KeepWorld(false);
  const bool isSaved = hasFailed ? Rewrite() : Flush(descriptor);
  if (!isSaved && !hasFailed) {
    std::cerr << "localserver: " << file << " can't be written. Progress will be lost when the server ends.\n";
  }
  hasFailed = !isSaved;
  if (isSaved && size > 2 * sizeWhenNew + kGrowth) Rewrite();  // if this fails, the long file still has everything
  return isSaved;
}

}  // namespace localserver
