/*
 * Checks the order in which an Event calls its handlers and how long they stay. Each handler
 * belongs to an owner and is no longer called once that owner is gone, unless AddKeeping() keeps
 * the owner alive. Raise() goes from oldest to newest, while Offer() here starts with the newest
 * and stops at the first that accepts. std::exchange empties the record between checks.
 */
#include "engine/object/Event.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {
struct Listener final : Object {
  // Stores a reference to the list, so the list must outlive the listener.
  Listener(std::string name, std::vector<std::string>& heard) : name(std::move(name)), heard(heard) {}
  void Hear(int number) { heard.push_back(name + std::to_string(number)); }
  void Other(int) { heard.push_back(name + " other"); }
  const std::string name;
  std::vector<std::string>& heard;
};
}  // namespace

TEST(Event, CallsHandlersInOrderAndRemovesTheNewestFirst) {
  std::vector<std::string> heard;
  const auto a = New<Listener>("a", heard), b = New<Listener>("b", heard);
  Event<void(int)> event;
  EXPECT_FALSE(event);
  event.Add(&*a, &Listener::Hear);
  event.Add(&*b, &Listener::Hear);
  event.Add(&*a, &Listener::Other);
  event.Add(&*a, &Listener::Hear);
  event.Raise(1);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("a1", "b1", "a other", "a1"));
  // Hear was added twice for a; the later one goes, and the call before b stays.
  event.Remove(&*a, &Listener::Hear);
  event.Raise(2);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("a2", "b2", "a other"));
  event.RemoveAll(a);
  // There is nothing left to remove, which is allowed.
  event.Remove(&*a, &Listener::Hear);
  event.Raise(3);
  EXPECT_THAT(heard, ElementsAre("b3"));
  const Event<void(int)> saved = std::exchange(event, {});
  EXPECT_FALSE(event);
  EXPECT_TRUE(saved);
}

TEST(Event, HandlersAddedWhileRaisingWaitForTheNextRaise) {
  std::vector<std::string> heard;
  const auto a = New<Listener>("a", heard);
  auto gone = New<Listener>("gone", heard);
  Event<void(int)> event;
  // Clear() doesn't stop the round in progress: Other is still called. The handler of gone isn't,
  // as its owner has just ended, and the newly added one waits for the second round.
  event.Add(&*a, [&](int number) {
    heard.push_back("first" + std::to_string(number));
    event.Clear();
    event.Add(&*a, &Listener::Hear);
    gone = nullptr;
  });
  event.Add(&*gone, &Listener::Hear);
  event.Add(&*a, &Listener::Other);
  event.Raise(1);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("first1", "a other"));
  event.Raise(2);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("a2"));

  Event<void(int)> keeping;
  // Only the event holds this listener.
  keeping.AddKeeping(&*New<Listener>("kept", heard), &Listener::Hear);
  keeping.Raise(3);
  EXPECT_THAT(heard, ElementsAre("kept3"));
}

TEST(Event, OffersToTheNewestHandlerFirstUntilAccepted) {
  std::vector<std::string> asked;
  const auto owner = New<Listener>("", asked);
  Event<bool(int)> event;
  for (const std::string name : {"oldest", "middle", "newest"}) {
    // The name is copied into the handler, because the loop variable ends with each round.
    event.Add(&*owner, [&asked, name](int number) {
      asked.push_back(name);
      if (name == "newest") throw std::runtime_error("counts as not taken");
      return name == "middle" && number > 0;
    });
  }
  // The exception of "newest" counts as a refusal, so "middle" is asked and accepts 1. With 0 it
  // refuses, and "oldest" gets its turn.
  EXPECT_TRUE(event.Offer(true, 1));
  EXPECT_THAT(std::exchange(asked, {}), ElementsAre("newest", "middle"));
  EXPECT_FALSE(event.Offer(true, 0));
  EXPECT_THAT(asked, ElementsAre("newest", "middle", "oldest"));
}
