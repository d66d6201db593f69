#pragma once
#include <map>
#include <string>
#include <vector>

// A program that stands in for a device: it talks to a client through a port of this machine, and does what is typed
// into its terminal.
class Device {
 public:
  using Words = std::vector<std::string>;
  virtual ~Device() = default;

  // Writes the port's number to the file `announcement`. Returns when the standard input ends or "quit" is typed.
  int Run(const char* announcement);

 protected:
  virtual void Hear(const Words& fromClient) = 0;
  virtual bool Interpret(const Words& typed) = 0;  // false: not understood
  virtual const char* Help() const = 0;

  void Tell(const std::string& line, double seconds = 0);  // sends a line to the client after a delay
  void HangUp();                                           // simulates a lost connection
  static void Say(const std::string& text);                // prints to the terminal
  static double Number(const Words& words, std::size_t i, double otherwise);

 private:
  void Accept(int listener);
  void Read(int from, std::string& unread, bool isTyped);
  void SendDueMessages();
  void Send(const std::string& line);

  int client = -1;
  bool isOver = false;
  std::string unreadFromClient, unreadTyped;
  std::multimap<double, std::string> later;  // lines to send, by their time
};
