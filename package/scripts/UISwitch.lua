-- Tabs that a package can hide, each by `false`. What is true or not named is shown: the entry is only an example.
UISwitch = {
    SkillExtentReached = true,
}
