/*
 * Keeps the forms registered under each name and opens a name with the form that best fits the
 * arguments. Several forms may share a name.
 */
#include "core/Openers.h"

#include <map>

#include "base/Complain.h"

// Made on first use and never destroyed, so static objects in other sources can register in
// whatever order they are initialised.
static std::map<std::string, std::vector<openers::Form>>& table() {
    static auto& forms = *new std::map<std::string, std::vector<openers::Form>>;
    return forms;
}

void openers::add(const std::string& name, Form form) {
    table()[name].push_back(std::move(form));
}
bool openers::has(const std::string& name) {
    return table().count(name) != 0;
}

Node* openers::open(const std::string& name, Arguments arguments) {
    auto forms = table().find(name);
    if (forms == table().end()) {
        complain("nobody has registered %s", name.c_str());
        return nullptr;
    }
    int bestFit = 0;
    std::function<Node*(Arguments&)> create;
    for (const Form& form : forms->second) {
        const int fit = form.fits(arguments);
        // Of two equal forms the newer one wins.
        if (!fit || fit < bestFit) continue;
        // Fits of 2, 1 and 2 choose the third form; a fit of 0 rules a form out.
        bestFit = fit;
        create = form.create;
    }
    if (create) return create(arguments);
    complain("%s cannot be opened with these %d arguments", name.c_str(), int(arguments.size()));
    return nullptr;
}
